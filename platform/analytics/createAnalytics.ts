// The analytics client, shared by native and web.
import type { Analytics } from './types';

const complain = (reason: unknown) => console.warn('An analytics event was not delivered:', reason);

/** Browsers limit keep-alive requests to 64 KB, and a character takes up to three bytes. */
const longestLastWords = 20_000;

/** Without an address, events go nowhere. */
export const createAnalytics = (address: string | undefined): Analytics => ({
  init: () => {}, // the service needs no preparation; each event brings its configuration along
  saveEvent(event, config) {
    if (!address) return;
    const body = JSON.stringify({ ...event, config });
    fetch(address, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
      keepalive: body.length < longestLastWords, // so that the last words of a closing page arrive
    }).then(answer => {
      if (!answer.ok) complain(answer.status);
    }, complain);
  },
});
