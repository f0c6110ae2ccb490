// Subscribes to the cast sender's events for the app's lifetime and dispatches them as actions.

import type { AppStore } from '@/app/core/store/state';
import { cast } from '@/platform/cast';
import * as GoogleCastActions from './googleCast';

/**
 * The listeners only translate and dispatch. The slice's reducer and the cast sagas do the rest,
 * and they see the reports in the order in which the listeners ran.
 */
export function subscribeToCastEvents({ dispatch }: AppStore) {
  cast.on('sessionStarting', () => dispatch(GoogleCastActions.googleCastSessionStarting()));
  cast.on('sessionStarted', () => dispatch(GoogleCastActions.googleCastSessionStarted()));
  // Carries the event as payload, as "sessionEnded" does.
  cast.on('sessionStartFailed', event => dispatch(GoogleCastActions.googleCastSessionStartFailed(event)));
  cast.on('sessionSuspended', () => dispatch(GoogleCastActions.googleCastSessionSuspended()));
  cast.on('sessionResuming', () => dispatch(GoogleCastActions.googleCastSessionResuming()));
  cast.on('sessionResumed', () => dispatch(GoogleCastActions.googleCastSessionResumed()));
  cast.on('sessionEnding', () => dispatch(GoogleCastActions.googleCastSessionEnding()));
  cast.on('sessionEnded', event => dispatch(GoogleCastActions.googleCastSessionEnded(event)));
  // The status is converted before it enters an action, so the store and the sagas compare names
  // such as "playing" instead of the platform's own state values.
  cast.on('mediaStatusUpdated', status =>
    dispatch(GoogleCastActions.googleCastMediaStatusUpdated(GoogleCastActions.toCastStatus(status))),
  );
  // `progress` is renamed to `position`, the field that the reducer reads from both kinds of
  // report.
  cast.on('mediaProgressUpdated', ({ duration, progress }) =>
    dispatch(GoogleCastActions.googleCastMediaProgressUpdated({ duration, position: progress })),
  );
}
