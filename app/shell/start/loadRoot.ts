// Imports the root component: the app, or the component catalogue for developers.
import type { ComponentType } from 'react';
import { getDevSettings } from '@/app/core/config/devSettings';
import type { LaunchProps } from '@/platform/launch/types';

export async function loadRoot(): Promise<{ default: ComponentType<LaunchProps> }> {
  if (!getDevSettings().isCatalogueEnabled) return import('./AppRoot');
  const { ComponentCatalogue } = await import('@/catalogue/ComponentCatalogue');
  return { default: ComponentCatalogue };
}
