import type { Thunk } from '@/app/core/store/state';
import { openLink } from '@/app/navigation/webLinks';
import { VersionService } from '@/app/services/mobile/versions';
import { getIsDbDownloading, setIsPullingToRefreshAndError, setUpdatedAt } from '@/app/tenant/contentDb';
import { setUpdateAlertOpen, setVersionInfo } from '@/app/tenant/versions';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { checkBundleVersion } from './bundles';
import { checkContentDbVersion } from './newContent';

const endPull = () => setIsPullingToRefreshAndError(false, null);

/** Checks the app version, then the content (only if the app is current), then the bundle. */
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
    dispatch(setUpdatedAt(new Date()));
    return;
  }
  await dispatch(checkContentDbVersion());
  await dispatch(checkBundleVersion());
};

/** Gives whether the user has been told of a newer app. Any other version counts as newer. */
export const checkAppVersion =
  (): Thunk<Promise<boolean>> =>
  async (dispatch, getState, { alert, platform }) => {
    const { appVersion, iosStoreUrl, androidStoreUrl } = getState().versions;
    if (!appVersion || appVersion === (await getItemFromStorage(Storage.APP_VERSION))) return false;
    const [storeUrl, store] =
      platform.os === 'ios' ? [iosStoreUrl, 'the iTunes Store.'] : [androidStoreUrl, 'Google Play'];
    if (!storeUrl) return false;
    // Each return to the app checks again, and alerts would pile up.
    if (getState().versions.isUpdateAlertOpen) return true;
    dispatch(setUpdateAlertOpen(true));
    const onDismiss = () => void dispatch(setUpdateAlertOpen(false));
    const onPress = () => {
      onDismiss();
      void openLink(storeUrl);
    };
    const buttons = [{ text: 'Update', onPress }];
    // Android closes it when another alert opens.
    alert('Update Available', `A new version of the app is available on ${store}`, buttons, { onDismiss });
    return true;
  };
