import type { Cast, CastEvents } from './types';

type Subscription = [name: keyof CastEvents, listener: (payload: never) => void];

let subscriptions: Subscription[] = [];

export const cast: Cast = {
  on(name, listener) {
    const subscription: Subscription = [name, listener];
    subscriptions.push(subscription);
    return () => {
      subscriptions = subscriptions.filter(it => it !== subscription);
    };
  },
};

export const fakeCast = {
  report<Name extends keyof CastEvents>(name: Name, payload: CastEvents[Name]) {
    for (const [wanted, listener] of subscriptions) if (wanted === name) listener(payload as never);
  },
  reset() {
    subscriptions = [];
  },
};
