// Fetches most of the code: the app, or for developers the catalogue of its components.
import type { ComponentType } from 'react';
import { getDevSettings } from '@/app/core/config/devSettings';
import type { LaunchProps } from '@/platform/launch/types';

export async function loadRoot(): Promise<{ default: ComponentType<LaunchProps> }> {
  if (!getDevSettings().isCatalogueEnabled) return import('./AppRoot');
  const { ComponentCatalogue } = await import('@/catalogue/ComponentCatalogue');
  return { default: ComponentCatalogue };
}
