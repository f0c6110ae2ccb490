// Imports the root component: the app, or the component catalogue for developers. Their tools come first, since the
// store and the features look for them.
import type { ComponentType } from 'react';
import { Dimensions } from 'react-native';
import { getDevSettings } from '@/app/core/config/devSettings';
import { isProductionBuild } from '@/app/core/config/environment';
import { DeviceUtil } from '@/platform/device';
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import type { LaunchProps } from '@/platform/launch/types';

function layOutAsOnPhone() {
  const window = { ...Dimensions.get('window'), width: 390, height: 844 };
  Dimensions.set({ window, screen: Dimensions.get('screen') });
}

/** Without a church the finder is shown first. Its code arrives while the app's is evaluated. */
async function fetchFinderIfNeeded() {
  if (!(await getItemFromStorage(Storage.ACTIVE_TENANT))) await import('@/app/lifecycle/finder/Onboarding');
}

export async function loadRoot(): Promise<{ default: ComponentType<LaunchProps> }> {
  const { isCatalogueEnabled } = getDevSettings();
  // First, since `Metrics` reads the window's width only once, and the developer tools already import it.
  if (isCatalogueEnabled && DeviceUtil.isPad) layOutAsOnPhone();
  if (!isProductionBuild()) await import('@/app/settings/dev/entry');
  if (!isCatalogueEnabled) {
    // The finder itself tries again.
    fetchFinderIfNeeded().catch(error => console.warn("The finder can't be loaded early", error));
    return import('./AppRoot');
  }
  const { ComponentCatalogue } = await import('@/catalogue/ComponentCatalogue');
  return { default: ComponentCatalogue };
}
