import { initialState, type PhoneState } from './state';
import type { SimulatedPhone } from './types';

export interface QuietPhone extends SimulatedPhone {
  change(part: Partial<PhoneState>): void;
}

/** The default phone outside the simulator: it grants everything and emits no events. */
export function createQuietPhone(restart: () => void, facts: Partial<PhoneState> = {}): QuietPhone {
  let state = { ...initialState, ...facts };
  const watchers = new Set<() => void>();
  const change = (part: Partial<PhoneState>) => {
    state = { ...state, ...part };
    for (const watcher of [...watchers]) watcher();
  };
  return {
    get state() {
      return state;
    },
    change,
    subscribe(watcher) {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
    listen: () => () => {},
    leave: part => change({ left: { ...state.left, ...part } }),
    ask: () => {},
    async requestPermission(name) {
      change({ permissions: { ...state.permissions, [name]: true } });
      return true;
    },
    restart,
    exit: () => {}, // a page can't close a tab that its user has opened
  };
}
