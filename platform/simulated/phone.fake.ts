// Fake simulated phone for tests of the web implementations; the test sets its state.
import { initialState, type PhoneState } from './state';
import type { SimulatedPhone } from './types';

let watchers: (() => void)[] = [];

export const hasPage = true;

export const fakePhone = {
  state: initialState,
  asked: [] as [service: string, call: string, ...args: unknown[]][],
  change(part: Partial<PhoneState>) {
    fakePhone.state = { ...fakePhone.state, ...part };
    for (const watcher of watchers) watcher();
  },
  reset() {
    watchers = [];
    fakePhone.state = initialState;
    fakePhone.asked = [];
  },
};

export const phone: SimulatedPhone = {
  get state() {
    return fakePhone.state;
  },
  subscribe(watcher) {
    watchers.push(watcher);
    return () => {
      watchers = watchers.filter(it => it !== watcher);
    };
  },
  listen: () => () => {},
  leave: part => fakePhone.change({ left: { ...fakePhone.state.left, ...part } }),
  ask(...call) {
    fakePhone.asked.push(call);
    if (fakePhone.state.refused.includes(call[0])) throw new Error('refused');
  },
  requestPermission: async name => fakePhone.state.permissions[name] ?? true,
  restart: () => {},
  exit: () => {},
};
