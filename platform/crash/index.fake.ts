import type { Breadcrumb, Crash, CrashDetails, CrashReport } from './types';

const untouched = () => ({
  reports: [] as ({ error: unknown } & CrashDetails)[],
  breadcrumbs: [] as Breadcrumb[],
  /** How the client was configured. */
  configured: {} as {
    apiKey?: string;
    customData?: Record<string, unknown>;
    user?: string;
    version?: string;
    beforeSend?: (report: CrashReport) => CrashReport | false;
  },
});

export const fakeCrash = {
  ...untouched(),
  reset: () => void Object.assign(fakeCrash, untouched()),
};

export const crashApiKey = 'key-of-the-tests';

export const crash: Crash = {
  init: ({ apiKey }) => void Object.assign(fakeCrash.configured, { apiKey }),
  setCustomData: customData => void Object.assign(fakeCrash.configured, { customData }),
  setUser: user => void Object.assign(fakeCrash.configured, { user }),
  setVersion: version => void Object.assign(fakeCrash.configured, { version }),
  beforeSend: beforeSend => void Object.assign(fakeCrash.configured, { beforeSend }),
  breadcrumb: breadcrumb => void fakeCrash.breadcrumbs.push(breadcrumb),
  send: (error, details) => void fakeCrash.reports.push({ error, ...details }),
};
