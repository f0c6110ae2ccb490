import type { Runtime } from './types';

const untouched = () => ({
  /** Throws as a timer would, with nobody to catch it. */
  fail: (error: unknown, _isFatal: boolean): void => {
    throw error;
  },
  restarts: 0,
  hasExited: false,
});

export const fakeRuntime = {
  ...untouched(),
  reset: () => void Object.assign(fakeRuntime, untouched()),
};

export const runtime: Runtime = {
  afterInteractions: async () => {},
  onUncaughtError(listener) {
    fakeRuntime.fail = listener;
  },
  keepPageWhile: () => {},
  restart() {
    fakeRuntime.restarts += 1;
  },
  exitApp() {
    fakeRuntime.hasExited = true;
  },
};
