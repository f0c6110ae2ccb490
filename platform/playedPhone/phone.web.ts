// The app's way to the page around it. This is all of the page that gets into the app's bundle.
import { initialState } from './state';
import type { PlayedPhone } from './types';

function findPage(): PlayedPhone | undefined {
  try {
    return window.parent === window ? undefined : (window.parent as { phone?: PlayedPhone }).phone;
  } catch {
    return undefined; // a frame on somebody else's page
  }
}

/** The page outlives the app: whatever listens to it must end with this run. */
function forThisRun(page: PlayedPhone): PlayedPhone {
  const ends = new Set<() => void>();
  const untilLeft = (end: () => void) => {
    ends.add(end);
    return () => {
      ends.delete(end);
      end();
    };
  };
  window.addEventListener('pagehide', () => {
    for (const end of ends) end();
  });
  return {
    get state() {
      return page.state;
    },
    subscribe: listener => untilLeft(page.subscribe(listener)),
    listen: (service, deliver) =>
      // Copied, since objects of the page would die with it.
      untilLeft(page.listen(service, (name, payload) => deliver(name, structuredClone(payload)))),
    leave: page.leave,
    ask: page.ask,
    restart: page.restart,
  };
}

/** `/app` opened by itself: a phone that refuses nothing and tells nothing. */
function createLonePhone(): PlayedPhone {
  let state = initialState;
  return {
    get state() {
      return state;
    },
    subscribe: () => () => {},
    listen: () => () => {},
    leave: part => {
      state = { ...state, left: { ...state.left, ...part } };
    },
    ask: () => {},
    restart: () => window.location.reload(),
  };
}

const page = findPage();

export const hasPage = page !== undefined;
export const phone = page ? forThisRun(page) : createLonePhone();
