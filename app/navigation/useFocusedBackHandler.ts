import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { back } from '@/platform/back';

/**
 * Handles the back button while the screen is focused; the handler returns true to stop further handling.
 */
export function useFocusedBackHandler(handler: () => boolean): void {
  const stableCallback = useStableCallback(handler);
  useFocusEffect(useCallback(() => back.subscribe(stableCallback), [stableCallback]));
}
