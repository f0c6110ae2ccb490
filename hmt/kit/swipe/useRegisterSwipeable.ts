// Sees to it that at most one row of the module is open.
import { useCallback, useEffect, useRef, useState } from 'react';
import { useScreenBlur } from '@/hmt/core/entities/screenFocus';
import { useModuleSelector, useModuleStore } from '@/hmt/core/store/context';
import { openSwipeableActions, openSwipeableSelectors } from '@/hmt/core/store/smallSlices';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { newUuid } from '@/platform/uuid';

/** `close` closes the row. The two functions that it returns are to be called as soon as the row opens and closes. */
export function useRegisterSwipeable(close: () => unknown) {
  const store = useModuleStore();
  const [id] = useState(newUuid);
  const isOpen = useRef(false);

  const registerOpenSwipeable = useCallback(() => {
    isOpen.current = true;
    if (openSwipeableSelectors.get(store.getState()) !== id) store.dispatch(openSwipeableActions.set(id));
  }, [store, id]);
  const deregisterOpenSwipeable = useCallback(() => {
    isOpen.current = false;
    // If another row has opened, the store has its id.
    if (openSwipeableSelectors.get(store.getState()) === id) store.dispatch(openSwipeableActions.set(null));
  }, [store, id]);

  const closeIfOpen = useStableCallback(() => {
    if (isOpen.current) close();
  });
  const isRegistered = useModuleSelector(state => openSwipeableSelectors.get(state) === id);
  useEffect(() => {
    if (!isRegistered) closeIfOpen();
  }, [isRegistered, closeIfOpen]);
  useScreenBlur(closeIfOpen);
  useEffect(() => deregisterOpenSwipeable, [deregisterOpenSwipeable]);

  return { id, registerOpenSwipeable, deregisterOpenSwipeable };
}
