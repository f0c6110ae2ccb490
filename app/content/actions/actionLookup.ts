// Finds the handler for a press on an item's property or on a message's action.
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

const handlers = new Map<string | undefined, ActionHandler>([
  ['add_to_calendar', addToCalendarAction],
  ['add_to_contacts', addToContactsAction],
  ['app_link', appLinkAction],
  ['call', callAction],
  ['directions', directionsAction],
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
