// Finds the handler for a press on an item's property or on a message's action.
import { throttleNavigate } from '@/app/design/buttons/throttleNavigate';
import type { ActionHandler, ActionLookup } from './actionRecord';
import { addToCalendarAction } from './handlers/addToCalendarAction';
import { addToContactsAction } from './handlers/addToContactsAction';
import { appLinkAction } from './handlers/appLinkAction';
import { callAction } from './handlers/callAction';
import { directionsAction } from './handlers/directionsAction';
import { facetimeAction } from './handlers/facetimeAction';
import { openUrlAction } from './handlers/openUrlAction';
import { playAudioAction } from './handlers/playAudioAction';
import { playVideoAction } from './handlers/playVideoAction';
import { sendEmailAction } from './handlers/sendEmailAction';
import { shareContent } from './shareContent';

/** Ignores a press right after another, or while the handler still runs, so that a double tap saves one event. */
function ignoreRepeats(handler: ActionHandler): ActionHandler {
  let isRunning = false;
  return throttleNavigate(async record => {
    if (isRunning) return;
    isRunning = true;
    try {
      await handler(record);
    } finally {
      isRunning = false;
    }
  });
}

const handlers = new Map<string | undefined, ActionHandler>([
  ['add_to_calendar', ignoreRepeats(addToCalendarAction)],
  ['add_to_contacts', ignoreRepeats(addToContactsAction)],
  ['app_link', appLinkAction],
  ['call', callAction],
  ['directions', ignoreRepeats(directionsAction)],
  ['facetime', facetimeAction],
  ['open_url', openUrlAction],
  ['play_audio', playAudioAction],
  ['play_video', playVideoAction],
  ['send_email', sendEmailAction],
  ['share', shareContent],
]);

const doNothing: ActionHandler = () => {};

export const actionLookup: ActionLookup = action => {
  if (!action) return doNothing;
  const handler = handlers.get(action.click);
  if (!handler) console.warn('No action found', action.click);
  return handler ?? doNothing;
};
