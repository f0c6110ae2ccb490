// Which versions of the app and of its script the server calls current, and the check that keeps the phone so.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { DateTime } from 'luxon';
import { getDevSettings } from '@/app/core/config/devSettings';
import { versionActionTypes } from '@/app/core/store/actionTypes';
import type { Thunk } from '@/app/core/store/state';
import { checkBundleVersion } from '@/app/lifecycle/updates/bundles';
import { checkContentDbVersion } from '@/app/lifecycle/updates/newContent';
import { openLink } from '@/app/navigation/webLinks';
import { type VersionRecord, VersionService } from '@/app/services/mobile/versions';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { getIsDbDownloading, setIsPullingToRefreshAndError, setUpdatedAt } from './contentDb';

export interface VersionInfo {
  appVersion: string | null;
  iosStoreUrl: string | null;
  androidStoreUrl: string | null;
  /** A new bundle is started at once. */
  forceBundleUpdate: boolean | null;
  bundleVersion: string | null;
  iosBundleUrl: string | null;
  androidBundleUrl: string | null;
}

declare module '@/app/core/store/state' {
  interface RootState {
    versions: VersionInfo;
  }
}

export const setVersionInfo = createAction<VersionRecord | null>(versionActionTypes.SET_VERSION_INFO);

const endPull = () => setIsPullingToRefreshAndError(false, null);

function readRecord(record: VersionRecord | null): VersionInfo {
  const announced = record?.bundle_version ?? null;
  const override = record && getDevSettings().bundleOverrideVersion;
  const urlOf = (url?: string | null) =>
    (override && announced ? url?.replace(announced, () => override) : url) ?? null;
  return {
    appVersion: record?.app_version ?? null,
    iosStoreUrl: record?.ios_store_url ?? null,
    androidStoreUrl: record?.android_store_url ?? null,
    forceBundleUpdate: record?.force_bundle_update ?? null,
    bundleVersion: override || announced,
    iosBundleUrl: urlOf(record?.bundle_url_ios),
    androidBundleUrl: urlOf(record?.bundle_url_android),
  };
}

export const versionsReducer = createReducer(readRecord(null), on =>
  on.addCase(setVersionInfo, (_, { payload }) => readRecord(payload)),
);

/** The content is only checked for an app that is up to date, and its script only after the content. */
export const checkVersions = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  try {
    dispatch(setVersionInfo(await new VersionService().getVersionInfo()));
  } catch (error) {
    // A download that is under way ends the pull itself.
    if (!getIsDbDownloading(getState())) dispatch(endPull());
    throw error;
  }
  if (await dispatch(checkAppVersion())) {
    dispatch(endPull());
    dispatch(setUpdatedAt(DateTime.now()));
    return;
  }
  await dispatch(checkContentDbVersion());
  await dispatch(checkBundleVersion());
};

/** Gives whether the user has been told of a newer app. Any other version counts as newer. */
export const checkAppVersion =
  (): Thunk<Promise<boolean>> =>
  async (_, getState, { alert, platform }) => {
    const { appVersion, iosStoreUrl, androidStoreUrl } = getState().versions;
    if (!appVersion || appVersion === (await getItemFromStorage(Storage.APP_VERSION))) return false;
    const [storeUrl, store] =
      platform.os === 'ios' ? [iosStoreUrl, 'the iTunes Store.'] : [androidStoreUrl, 'Google Play'];
    if (!storeUrl) return false;
    alert('Update Available', `A new version of the app is available on ${store}`, [
      { text: 'Update', onPress: () => openLink(storeUrl) },
    ]);
    return true;
  };
