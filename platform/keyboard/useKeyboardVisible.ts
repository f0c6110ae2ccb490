import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/** Whether the on-screen keyboard is shown, and a function that closes it. */
export function useKeyboardVisible(): [isVisible: boolean, dismiss: () => void] {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => keyboard.subscribeToVisibility(setIsVisible), []);
  const dismiss = () => {
    keyboard.dismiss();
    setIsVisible(false);
  };
  return [isVisible, dismiss];
}
