import { useEffect, useRef, useState } from 'react';
import type { IndividualServingPreferences } from '@/hmt/core/apiTypes/servingRecords';
import { useModuleStore } from '@/hmt/core/store/context';
import { showErrorNotification } from '@/hmt/core/store/notification';
import { useNavigation } from '@/hmt/kit/navigation/hooks';
import { individualServingPreferencesModule } from '@/hmt/serving/model/preferenceModules';
import { serializePromise } from '@/lib/async/serializePromise';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

export type PreferencesChange = Partial<Omit<IndividualServingPreferences, 'individualId'>>;

interface Options {
  /** Called if the last change can't be saved, with what the server has. */
  showStored(stored: IndividualServingPreferences): void;
  /** Called when a change is sent. */
  onSend?: (change: PreferencesChange) => void;
  /** After several quick changes, only the last is saved. */
  isDebounced?: boolean;
}

/** In milliseconds. */
const SAVE_DELAY = 500;

const { entitySelector, get, mergeEntities, update } = individualServingPreferencesModule;

/** For a control that shows a change at once. It is saved a little later, or when the user leaves the screen. */
export function useSavePreferences(
  individualId: number,
  { showStored, onSend, isDebounced = false }: Options,
): (change: PreferencesChange) => void {
  const store = useModuleStore();
  const lastChange = useRef<PreferencesChange>(undefined);
  /** What is still to be sent, by the timer that will do so. */
  const waiting = useRef(new Map<ReturnType<typeof setTimeout>, () => void>());
  const hasLeft = useRef(false);
  const show = useStableCallback(showStored);
  // One after another, so that the last change wins.
  const [save] = useState(() =>
    serializePromise(async (change: PreferencesChange, isSignedIn: () => boolean) => {
      if (!isSignedIn()) return;
      onSend?.(change);
      const stored = entitySelector(individualId)(store.getState());
      // For the screen that the user goes back to.
      store.dispatch(mergeEntities, { individualId, ...change });
      const { error } = await store.dispatch(update.execute, { id: individualId, data: change });
      if (!isSignedIn()) return;
      if (!error) {
        // That screen may still have got what the server had before.
        if (hasLeft.current) void store.dispatch(get.execute, { id: individualId });
        return;
      }
      store.dispatch(showErrorNotification, 'Something went wrong. Please try again.');
      if (!stored) return;
      store.dispatch(mergeEntities, stored);
      if (lastChange.current === change) show(stored);
    }),
  );
  const navigation = useNavigation();
  // When the screen before has the focus, it loads the preferences again: the change must be on its way by then.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        hasLeft.current = true;
        for (const [timer, send] of waiting.current) {
          clearTimeout(timer);
          send();
        }
      }),
    [navigation],
  );
  return change => {
    const { resets } = store.getState().session;
    const isSignedIn = () => store.getState().session.resets === resets;
    lastChange.current = change;
    if (isDebounced) {
      for (const timer of waiting.current.keys()) clearTimeout(timer);
      waiting.current.clear();
    }
    const send = () => {
      waiting.current.delete(timer);
      void save(change, isSignedIn);
    };
    const timer = setTimeout(send, SAVE_DELAY);
    waiting.current.set(timer, send);
  };
}
