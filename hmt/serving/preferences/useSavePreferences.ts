import { useRef, useState } from 'react';
import type { IndividualServingPreferences } from '@/hmt/core/apiTypes/servingRecords';
import { useModuleStore } from '@/hmt/core/store/context';
import { showErrorNotification } from '@/hmt/core/store/notification';
import { individualServingPreferencesModule } from '@/hmt/serving/model/preferenceModules';
import { serializePromise } from '@/lib/async/serializePromise';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

export type PreferencesChange = Partial<Omit<IndividualServingPreferences, 'individualId'>>;

interface Options {
  /** Called if the last change can't be saved, with what the server has. */
  showStored(stored: IndividualServingPreferences): void;
  /** Called when a change is sent. */
  onSend?: (change: PreferencesChange) => void;
  /** Of several quick changes, only the last is saved. */
  isDebounced?: boolean;
}

/** In milliseconds. */
const SAVE_DELAY = 500;

const { entitySelector, update } = individualServingPreferencesModule;

/** For a control that shows a change at once. It is saved a little later, even if the screen has been left by then. */
export function useSavePreferences(
  individualId: number,
  { showStored, onSend, isDebounced = false }: Options,
): (change: PreferencesChange) => void {
  const store = useModuleStore();
  const lastChange = useRef<PreferencesChange>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const show = useStableCallback(showStored);
  // One after another, so that the last change wins.
  const [save] = useState(() =>
    serializePromise(async (change: PreferencesChange, isSignedIn: () => boolean) => {
      if (!isSignedIn()) return;
      onSend?.(change);
      const { error } = await store.dispatch(update.execute, { id: individualId, data: change });
      if (!error || !isSignedIn()) return;
      store.dispatch(showErrorNotification, 'Something went wrong. Please try again.');
      const stored = entitySelector(individualId)(store.getState());
      if (stored && lastChange.current === change) show(stored);
    }),
  );
  return change => {
    const { resets } = store.getState().session;
    const isSignedIn = () => store.getState().session.resets === resets;
    lastChange.current = change;
    if (isDebounced) clearTimeout(timer.current);
    timer.current = setTimeout(() => void save(change, isSignedIn), SAVE_DELAY);
  };
}
