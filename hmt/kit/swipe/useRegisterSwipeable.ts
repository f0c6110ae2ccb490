// Sees to it that at most one row of the module is open.
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useModuleStore } from '@/hmt/core/store/context';
import { openSwipeableActions, openSwipeableSelectors } from '@/hmt/core/store/smallSlices';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { newUuid } from '@/platform/uuid';

/** An open row, which closes when another one opens or the user leaves the screen. */
interface Registration {
  id: string;
  stopWatching: () => void;
}

/**
 * `close` closes the row. The two functions that it returns are to be called as soon as the row opens and closes. A
 * closed row costs nothing, since a list has many.
 */
export function useRegisterSwipeable(close: () => unknown) {
  const store = useModuleStore();
  const navigation = useNavigation();
  const closeRow = useStableCallback(close);
  const registration = useRef<Registration>(undefined);

  const registerOpenSwipeable = useCallback(() => {
    if (registration.current) return;
    const id = newUuid();
    store.dispatch(openSwipeableActions.set(id));
    const stopWatchingStore = store.subscribe(() => {
      if (openSwipeableSelectors.get(store.getState()) !== id) closeRow();
    });
    const stopWatchingScreen = navigation.addListener('blur', closeRow);
    registration.current = {
      id,
      stopWatching() {
        stopWatchingStore();
        stopWatchingScreen();
      },
    };
  }, [store, navigation, closeRow]);

  const deregisterOpenSwipeable = useCallback(() => {
    const { id, stopWatching } = registration.current ?? {};
    registration.current = undefined;
    stopWatching?.();
    // If another row has opened, the store has its id.
    if (id && openSwipeableSelectors.get(store.getState()) === id) {
      store.dispatch(openSwipeableActions.set(null));
    }
  }, [store]);
  useEffect(() => deregisterOpenSwipeable, [deregisterOpenSwipeable]);

  return { registerOpenSwipeable, deregisterOpenSwipeable };
}
