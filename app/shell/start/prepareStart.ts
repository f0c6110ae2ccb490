// Start-up steps that must finish before the app's main bundle is loaded.

import { loadDevSettings } from '@/app/core/config/devSettings';
import { preloadContent } from '@/app/storage/content/preloadContent';
import { setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { onlyTab } from '@/platform/onlyTab';
import { Shell } from '@/platform/shell';
import { fixLocalImageAsset } from './repairImages';

/** Nothing is read before this is the only tab with the app; `onWaiting` tells that another one is open. */
export async function prepareStart(onWaiting: () => void, devSettings?: string): Promise<void> {
  await onlyTab.wait(onWaiting);
  await Promise.all([preloadContent(), loadDevSettings(devSettings)]);
  // The first reads would wait for this write.
  setItemInStorage(Storage.APP_VERSION, Shell.appVersion);
  try {
    await fixLocalImageAsset();
  } catch (error) {
    console.warn("The bundle's images are incomplete", error);
  }
}
