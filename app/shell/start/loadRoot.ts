// Imports the root component: the app, or the component catalogue for developers. Their tools come first, since the
// store and the features look for them.
import type { ComponentType } from 'react';
import { Dimensions } from 'react-native';
import { getDevSettings } from '@/app/core/config/devSettings';
import { isProductionBuild } from '@/app/core/config/environment';
import { DeviceUtil } from '@/platform/device';
import type { LaunchProps } from '@/platform/launch/types';

function layOutAsOnPhone() {
  const window = { ...Dimensions.get('window'), width: 390, height: 844 };
  Dimensions.set({ window, screen: Dimensions.get('screen') });
}

export async function loadRoot(): Promise<{ default: ComponentType<LaunchProps> }> {
  const { isCatalogueEnabled } = getDevSettings();
  // First, since `Metrics` reads the window's width only once, and the developer tools already import it.
  if (isCatalogueEnabled && DeviceUtil.isPad) layOutAsOnPhone();
  if (!isProductionBuild()) await import('@/app/settings/dev/entry');
  if (!isCatalogueEnabled) return import('./AppRoot');
  const { ComponentCatalogue } = await import('@/catalogue/ComponentCatalogue');
  return { default: ComponentCatalogue };
}
