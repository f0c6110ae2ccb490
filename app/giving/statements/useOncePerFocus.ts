import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

/** Calls the latest callback each time that the screen gains the focus. */
export function useOncePerFocus(callback: () => void): void {
  const stableCallback = useStableCallback(callback);
  useFocusEffect(useCallback(() => stableCallback(), [stableCallback]));
}
