// The app's way to the page around it. This is all of the page that gets into the app's bundle.
import { initialState } from './state';
import type { AppSide } from './types';

/** `/app` opened by itself: a phone that refuses nothing and tells nothing. */
function createLonePhone(): AppSide {
  let state = initialState;
  return {
    get state() {
      return state;
    },
    subscribe: () => () => {},
    leave: part => {
      state = { ...state, left: { ...state.left, ...part } };
    },
    ask: () => {},
    listen: () => () => {},
    restart: () => window.location.reload(),
  };
}

function findPage(): AppSide | undefined {
  try {
    return window.parent === window ? undefined : (window.parent as { phone?: AppSide }).phone;
  } catch {
    return undefined; // a frame on somebody else's page
  }
}

const page = findPage();

export const hasPage = page !== undefined;
export const phone = page ?? createLonePhone();
