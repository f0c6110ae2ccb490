import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { back } from '../../platform/back';

/** Offers the back key to a screen while it has the focus; `deal` answers true when nothing else is to happen. */
export function useFocusedBackHandler(deal: () => boolean): void {
  const latest = useRef(deal);
  useEffect(() => {
    latest.current = deal;
  });
  useFocusEffect(useCallback(() => back.subscribe(() => latest.current()), []));
}
