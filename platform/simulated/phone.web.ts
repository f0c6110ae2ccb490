// The app's bridge to the simulator, and the only part of it in the app's bundle.
import { createQuietPhone } from './quietPhone';
import type { SimulatedPhone } from './types';

interface WithPhone {
  phone?: SimulatedPhone;
}

/** A page with several frames gives each a phone of its own. */
function findPage(): SimulatedPhone | undefined {
  if (window.parent === window) return undefined;
  try {
    return (window.frameElement as WithPhone | null)?.phone ?? (window.parent as WithPhone).phone;
  } catch {
    return undefined; // a frame on somebody else's page
  }
}

/** The page outlives the app: whatever listens to it must end with this run. */
function forThisRun(page: SimulatedPhone): SimulatedPhone {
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
    requestPermission: page.requestPermission,
    showDevicePicker: page.showDevicePicker,
    receiver: page.receiver,
    restart: page.restart,
    exit: page.exit,
    catalogue: page.catalogue,
  };
}

const page = findPage();

export const hasPage = page !== undefined;
/** `/app` may be opened by itself. */
export const phone = page ? forThisRun(page) : createQuietPhone(() => window.location.reload());
