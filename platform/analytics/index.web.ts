// In a browser: the server's recorder keeps the events.
import { record } from '../recorder';
import type { Analytics } from './types';

export const analytics: Analytics = {
  init: () => {}, // the recorder needs no preparation; each event brings its configuration along
  saveEvent: (event, config) => record('events', { ...event, config }),
};
