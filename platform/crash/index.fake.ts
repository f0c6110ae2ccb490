import type { Crash, CrashDetails } from './types';

export const fakeCrash = {
  reports: [] as ({ error: unknown } & CrashDetails)[],
  reset() {
    fakeCrash.reports = [];
  },
};

export const crash: Crash = {
  send: (error, details) => void fakeCrash.reports.push({ error, ...details }),
};
