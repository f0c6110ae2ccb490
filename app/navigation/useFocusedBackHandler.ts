import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { back } from '@/platform/back';

/** Offers the back key to a screen while it has the focus; `deal` answers true when nothing else is to happen. */
export function useFocusedBackHandler(deal: () => boolean): void {
  const lasting = useStableCallback(deal);
  useFocusEffect(useCallback(() => back.subscribe(lasting), [lasting]));
}
