import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { keyboard } from '@/platform/keyboard';

/** How much of a view the keyboard on the screen covers, and the view's `onLayout`. */
export function useKeyboardLayout(): [covered: number, onLayout: (event: LayoutChangeEvent) => void] {
  const window = useWindowDimensions();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  const [roomBelow, setRoomBelow] = useState(0);
  useEffect(
    () => keyboard.subscribe({ willShow: setKeyboardHeight, willHide: () => setKeyboardHeight(0) }),
    [],
  );

  // Also while the keyboard is open: on Android, the tab bar below the view then goes away.
  const onLayout = ({ currentTarget }: LayoutChangeEvent) => {
    // A browser gives no view. It makes room for the keyboard itself.
    if (typeof currentTarget !== 'object') return;
    currentTarget.measureInWindow((_x, y, _width, height) => setRoomBelow(window.height - y - height));
  };
  return [Math.max(0, keyboardHeight - Math.max(0, roomBelow)), onLayout];
}
