// Over-the-air bundle updates: a newer bundle is installed now and runs from the next start.
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { featureFlags } from '@/app/core/config/flags';
import { currentBundleVersion } from '@/app/core/store/currentBundleVersion';
import { getOS, getServeBundlesFromLocalPackager } from '@/app/core/store/global';
import type { AppDispatch, RootState, Thunk } from '@/app/core/store/state';
import { serializePromise } from '@/lib/async/serializePromise';
import { Shell } from '@/platform/shell';
import type { DownloadReport } from '@/platform/shell/types';

export const LOCAL_PACKAGER_URL = 'http://localhost:8081';

/** Thrown for a value that the types rule out. */
export class ImpossibleError extends Error {
  override get name() {
    return 'ImpossibleError';
  }
}

export function impossible(value: string): never {
  throw new ImpossibleError(value);
}

export const getAndroidBundleUrl = (state: RootState) => state.versions.androidBundleUrl;
export const getIosBundleUrl = (state: RootState) => state.versions.iosBundleUrl;

export function getBundleUrl(state: RootState): string | null {
  if (getServeBundlesFromLocalPackager(state)) return LOCAL_PACKAGER_URL;
  const os = getOS(state);
  if (os === 'android') return getAndroidBundleUrl(state);
  return os === 'ios' ? getIosBundleUrl(state) : impossible(os);
}

const checkInTurn = serializePromise(async (dispatch: AppDispatch, getState: () => RootState) => {
  const next = await Shell.currentBundleAsync();
  if (next && next !== currentBundleVersion(getState())) await dispatch(downloadNewBundleVersion());
});

const check: Thunk<Promise<void>> = (dispatch, getState) => checkInTurn(dispatch, getState);

/** What runs next counts, not what is running: a bundle is fetched once. */
export const checkBundleVersion = () => check;

export const downloadNewBundleVersion =
  (): Thunk<Promise<void>> =>
  async (_, getState, { platform }) => {
    const state = getState();
    const version = currentBundleVersion(state);
    const url = platform.os === 'ios' ? getIosBundleUrl(state) : getAndroidBundleUrl(state);
    if (!version || !url) return;
    Analytics.saveEvent({ event: AnalyticsEventNames.BundleDownloadStarted });
    try {
      const { attributes, metrics } = await install(url, version);
      Analytics.saveEvent({ event: AnalyticsEventNames.BundleDownloadSucceeded, attributes, metrics });
      Shell.markBundleAsCurrent(version);
      if (state.versions.forceBundleUpdate) Shell.reloadBundle(version);
    } catch (failure) {
      const { attributes, metrics } = failure as Partial<DownloadReport>;
      Analytics.saveEvent({ event: AnalyticsEventNames.BundleDownloadFailed, attributes, metrics });
    }
  };

/** A server may refuse a bundle with a page that says so, which is no bundle. */
async function install(url: string, version: string): Promise<DownloadReport> {
  const report = await Shell.installBundleAsync(url, version);
  const isRefused = Number.parseInt(report.attributes.StatusCode ?? '', 10) >= 400;
  if (isRefused && featureFlags.BUNDLE_DOWNLOAD_RESPONSE_CODE()) throw report;
  return report;
}
