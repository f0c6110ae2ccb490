// Events from the simulated phone to the app's platform services, queued until the app subscribes.
import { callAll } from './callAll';

type Deliver = (name: string, payload: unknown) => void;

export function createEventQueue() {
  const receivers = new Map<string, Set<Deliver>>();
  let queued: { service: string; name: string; payload: unknown }[] = [];

  function tell(service: string, name: string, payload: unknown): void {
    const ready = receivers.get(service);
    if (ready?.size) callAll(ready, name, payload);
    else queued.push({ service, name, payload });
  }

  return {
    tell,
    listen(service: string, deliver: Deliver) {
      const ready = receivers.get(service) ?? new Set();
      receivers.set(service, ready.add(deliver));
      // The app subscribes to one event after the other: queued events wait for the last subscription.
      setTimeout(() => {
        const due = queued.filter(it => it.service === service);
        queued = queued.filter(it => it.service !== service);
        for (const { name, payload } of due) tell(service, name, payload);
      });
      return () => ready.delete(deliver);
    },
    forget() {
      queued = [];
    },
  };
}
