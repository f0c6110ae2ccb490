// Measures how long a screen is viewed: while it has the navigation focus and the app is in the foreground.
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsAppActive } from '@/platform/appState/useIsAppActive';

/**
 * Calls `onDuration` with the milliseconds of each viewing period that ends; unmounting ends none.
 * A screen that loses the focus while `keepFocused` returns true still counts as viewed.
 */
export function useScreenTime(onDuration: (milliseconds: number) => void, keepFocused?: () => boolean) {
  const isFocused = useIsFocused();
  const isActive = useIsAppActive();

  const startedAt = useRef<number>(undefined);
  const update = useEffectEvent((hasFocus: boolean, isInForeground: boolean) => {
    if (isInForeground && (hasFocus || keepFocused?.())) {
      startedAt.current ??= Date.now();
    } else if (startedAt.current !== undefined) {
      onDuration(Date.now() - startedAt.current);
      startedAt.current = undefined;
    }
  });
  useEffect(() => update(isFocused, isActive), [isFocused, isActive]);
}
