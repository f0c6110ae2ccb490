// Web implementation of analytics: sends events to the demo server's recorder.
import type { Analytics } from './types';

const complain = (reason: unknown) => console.warn('The recorder did not take an event:', reason);

/** Browsers refuse to keep more than 64 KB alive, and a letter takes up to three bytes. */
const longestLastWords = 20_000;

export const analytics: Analytics = {
  init: () => {}, // the recorder needs no preparation; each event brings its configuration along
  saveEvent(event, config) {
    const body = JSON.stringify({ ...event, config });
    fetch('/recorder/events', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
      keepalive: body.length < longestLastWords, // so that the last words of a closing page arrive
    }).then(answer => {
      if (!answer.ok) complain(answer.status);
    }, complain);
  },
};
