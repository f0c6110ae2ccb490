// In a browser: the server's recorder keeps the events.
import type { Analytics } from './types';

const complain = (reason: unknown) => console.warn('The recorder did not take an event:', reason);

export const analytics: Analytics = {
  init: () => {}, // the recorder needs no preparation; each event brings its configuration along
  saveEvent(event, config) {
    fetch('/recorder/events', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...event, config }),
      keepalive: true, // so that the last words of a closing page arrive
    }).then(answer => {
      if (!answer.ok) complain(answer.status);
    }, complain);
  },
};
