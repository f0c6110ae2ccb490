// A sign-out empties the outbox, so that it first gives the bookmarks in it a chance to reach the server.
import { getNetworkStatus } from '@/app/core/store/global';
import type { RootState, Thunk } from '@/app/core/store/state';
import { getApplicationUuid } from '@/app/design/church/settingsSlice';
import { withTimeout } from '@/lib/async/withTimeout';
import { showConfirmationAlert } from '@/platform/alert/dialogs';
import { getClient } from './client';
import { getTrackedMutations } from './trackedMutations';

/** In milliseconds. */
const patience = 5000;

const isAllSent = (state: RootState) => Object.keys(getTrackedMutations(state)).length === 0;

/** False when the user stays signed in, for the sake of what couldn't be sent. */
export const sendBeforeSignOut = (): Thunk<Promise<boolean>> => async (_, getState) => {
  if (isAllSent(getState())) return true;
  if (getNetworkStatus(getState())) {
    // The query is answered after all earlier changes, and ends their wait for a retry.
    const query = getClient().then(client => client.queryBookmarks(getApplicationUuid(getState())));
    await withTimeout(query, patience, 'There is no answer').catch(error =>
      console.warn('The bookmarks could not be sent before the sign-out', error),
    );
  }
  return isAllSent(getState()) || askToSignOut();
};

const askToSignOut = () =>
  showConfirmationAlert({
    title: "Some bookmarks weren't saved.",
    message: 'Sign out anyway?',
    confirmationText: 'Sign out',
    cancelStyle: 'cancel',
    cancelable: true,
  });
