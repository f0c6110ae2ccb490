import type { Runtime } from './types';

// The toolkit's types leave it out.
declare const requestIdleCallback: (run: () => void, options: { timeout: number }) => void;

const longestWait = 500;

export const runtime: Runtime = {
  // The phone runs idle work when an animation leaves it the time.
  afterInteractions: () =>
    new Promise(resolve => requestIdleCallback(() => resolve(), { timeout: longestWait })),
};
