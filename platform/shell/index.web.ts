// In a browser: the page around the app says which build it plays. A "new bundle" is this one under another name.
import { expo } from '../../app.json';
import { phone } from '../playedPhone/phone';
import type { DownloadReport, ShellBridge } from './types';

const nextBundle = () => phone.state.left.bundle ?? expo.version;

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
    return download(url);
  },
  markBundleAsCurrent: version => {
    phone.ask('shell', 'markBundleAsCurrent', version);
    phone.leave({ bundle: version });
  },
  reloadBundle: version => {
    phone.ask('shell', 'reloadBundle', version);
    phone.leave({ bundle: version });
    phone.restart();
  },
  invalidateBundle: () => {},
  validateBundle: () => {},
};
