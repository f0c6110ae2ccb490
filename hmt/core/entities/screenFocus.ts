// Runs code when a screen gains or loses focus.
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/** Also runs the callback when it changes while the screen has focus. It tells whether the screen had focus before. */
export function useScreenFocus(callback: (hasFocusedBefore: boolean) => void): void {
  const hasFocused = useRef(false);
  useFocusEffect(
    useCallback(() => {
      const hasFocusedBefore = hasFocused.current;
      hasFocused.current = true;
      callback(hasFocusedBefore);
    }, [callback]),
  );
}

export function useScreenBlur(callback: () => void): void {
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('blur', callback), [navigation, callback]);
}
