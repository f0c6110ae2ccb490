import type { ShellBridge } from './types';

const builtFor = process.env.EXPO_PUBLIC_ENV_FILE ?? '.env.production';

/** A test may change it: what has read it before, such as the flags, stays as it is. */
export let envFile = builtFor;

const facts = {
  appVersion: '1.0.0',
  shellVersion: '1.0.0',
  currentBundle: '1.0.0',
  appScheme: 'app',
  applicationId: 'org.example.app',
  mobileApiBaseUrl: 'http://localhost',
  buildUUID: '1',
  isMultiTenant: true,
  shellCapabilityVersion: '21',
  hasImagesInBundles: false,
};

const untouched = {
  /** Name of the bundle for the next start. */
  nextBundle: facts.currentBundle,
  /** Answers the next installations: a report, or an error to reject with. */
  installation: { attributes: { StatusCode: '200' }, metrics: {} } as
    | Awaited<ReturnType<ShellBridge['installBundleAsync']>>
    | Error,
};

export const fakeShell = {
  ...untouched,
  /** The calls in the order in which they came, with what they passed. */
  asked: [] as [call: string, ...args: string[]][],
  setEnvFile(name: string) {
    envFile = name;
  },
  reset() {
    envFile = builtFor;
    Object.assign(Shell, facts);
    Object.assign(fakeShell, untouched, { asked: [] });
  },
};

/** A test may overwrite its values; `fakeShell.reset()` restores them. */
export const Shell: ShellBridge = {
  ...facts,
  currentBundleAsync: async () => fakeShell.nextBundle,
  installBundleAsync: async (url, version) => {
    fakeShell.asked.push(['installBundleAsync', url, version]);
    if (fakeShell.installation instanceof Error) throw fakeShell.installation;
    return fakeShell.installation;
  },
  markBundleAsCurrent: version => {
    fakeShell.asked.push(['markBundleAsCurrent', version]);
    fakeShell.nextBundle = version;
  },
  reloadBundle: version => {
    fakeShell.asked.push(['reloadBundle', version]);
    fakeShell.nextBundle = version;
  },
  invalidateBundle: () => void fakeShell.asked.push(['invalidateBundle']),
  validateBundle: () => void fakeShell.asked.push(['validateBundle']),
};
