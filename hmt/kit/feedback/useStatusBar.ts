import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { pushStatusBar } from '@/platform/appearance';

interface Settings {
  barStyle?: 'light-content' | 'dark-content';
}

/** Gives the status bar a style while the screen is focused. */
export function useStatusBar({ barStyle }: Settings): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && barStyle)
      return pushStatusBar({ style: barStyle === 'light-content' ? 'light' : 'dark' });
  }, [isFocused, barStyle]);
}
