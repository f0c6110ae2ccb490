// The `versions` slice: the app and bundle versions that the server announces as current.
import { createAction, createReducer } from '@reduxjs/toolkit';
import { getDevSettings } from '@/app/core/config/devSettings';
import { versionActionTypes } from '@/app/core/store/actionTypes';
import type { VersionRecord } from '@/app/services/mobile/versions';

/**
 * Null marks what the server hasn't announced.
 */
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

export interface VersionsState extends VersionInfo {
  /** The user hasn't answered the alert about a new app yet. */
  isUpdateAlertOpen: boolean;
}

declare module '@/app/core/store/state' {
  interface RootState {
    versions: VersionsState;
  }
}

export const setVersionInfo = createAction<VersionRecord | null>(versionActionTypes.SET_VERSION_INFO);
export const setUpdateAlertOpen = createAction<boolean>(versionActionTypes.SET_UPDATE_ALERT_OPEN);

/**
 * Turns the server's record into the slice's fields. With '41' announced and '57' as override, the
 * version becomes '57', and the first '41' in each bundle URL becomes '57' too.
 */
function readRecord(record: VersionRecord | null): VersionInfo {
  const announced = record?.bundle_version ?? null;
  // Without a record the settings aren't read, so the initial state below is null throughout, even
  // with an override.
  const override = record && getDevSettings().bundleOverrideVersion;
  // The replacement is a function because `replace` would interpret patterns such as `$&` in a
  // plain string.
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

const initialState: VersionsState = { ...readRecord(null), isUpdateAlertOpen: false };

/**
 * New version info leaves `isUpdateAlertOpen` alone, since `readRecord` doesn't return that field.
 */
export const versionsReducer = createReducer(initialState, on =>
  on
    .addCase(setVersionInfo, (state, { payload }) => ({ ...state, ...readRecord(payload) }))
    .addCase(setUpdateAlertOpen, (state, { payload }) => ({ ...state, isUpdateAlertOpen: payload })),
);
