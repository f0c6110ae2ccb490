// Imports the root component: the app, or the component catalogue for developers. Their tools come first, since the
// store and the features look for them.
import type { ComponentType } from 'react';
import { getDevSettings } from '@/app/core/config/devSettings';
import { isProductionBuild } from '@/app/core/config/environment';
import type { LaunchProps } from '@/platform/launch/types';

export async function loadRoot(): Promise<{ default: ComponentType<LaunchProps> }> {
  if (!isProductionBuild()) await import('@/app/settings/dev/entry');
  if (!getDevSettings().isCatalogueEnabled) return import('./AppRoot');
  const { ComponentCatalogue } = await import('@/catalogue/ComponentCatalogue');
  return { default: ComponentCatalogue };
}
