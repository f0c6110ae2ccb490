// Web implementation of the shell: the simulator selects the build. A "new bundle" is the same one under
// another name.
import { expo } from '@/app.json';
import { phone } from '@/platform/simulated/phone';
import type { DownloadReport, ShellBridge } from './types';

const nextBundle = () => phone.state.left.bundle ?? expo.version;
const installedBundles = () => phone.state.left.installedBundles ?? [];
const isInstalled = (name: string) => name === expo.version || installedBundles().includes(name);

/** For the next start. False when the phone doesn't have it. */
function chooseBundle(name: string): boolean {
  if (!isInstalled(name)) {
    console.warn(`The bundle "${name}" is not installed`);
    return false;
  }
  phone.leave({ bundle: name });
  return true;
}

const { build, os, isMultiTenant, capability } = phone.state;

export const envFile = build;

async function download(url: string): Promise<DownloadReport> {
  const start = Date.now();
  const report = (attributes: Record<string, string>) => ({
    attributes,
    metrics: { Duration: Date.now() - start },
  });
  try {
    const response = await fetch(url);
    await response.arrayBuffer();
    return report({ StatusCode: String(response.status) });
  } catch (cause) {
    throw Object.assign(new Error(`The bundle could not be downloaded from ${url}`, { cause }), report({}));
  }
}

export const Shell: ShellBridge = {
  appVersion: expo.version,
  shellVersion: expo.version,
  currentBundle: nextBundle(),
  appScheme: expo.scheme,
  applicationId: os === 'ios' ? expo.ios.bundleIdentifier : expo.android.package,
  mobileApiBaseUrl: window.location.origin,
  buildUUID: expo.version,
  isMultiTenant,
  shellCapabilityVersion: capability,

  currentBundleAsync: async () => nextBundle(),
  installBundleAsync: async (url, version) => {
    phone.ask('shell', 'installBundle', url, version);
    const report = await download(url);
    if (report.attributes.StatusCode === '200' && !isInstalled(version)) {
      phone.leave({ installedBundles: [...installedBundles(), version] });
    }
    return report;
  },
  markBundleAsCurrent: version => {
    phone.ask('shell', 'markBundleAsCurrent', version);
    chooseBundle(version);
  },
  reloadBundle: version => {
    phone.ask('shell', 'reloadBundle', version);
    if (chooseBundle(version)) phone.restart();
  },
  invalidateBundle: () => {},
  validateBundle: () => {},
};
