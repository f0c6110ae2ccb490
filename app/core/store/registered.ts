// Context with the features' registrations, for components that render registered screens by name.

import { createContext, useContext } from 'react';
import type { Loader } from '@/lib/loader';
import type { Feature, Layer, ScreenConfig, TabScreenConfig } from './feature';
import { emptyMediaContent } from './services';

export interface Registered extends Required<Pick<Feature, 'containers' | 'mediaContent'>> {
  modals: Record<string, ScreenConfig | ScreenConfig['screen']>;
  screens: Record<string, TabScreenConfig>;
  /** In the order of the features. */
  getLayers(place: Layer): NonNullable<NonNullable<Feature['layers']>[Layer]>[];
  getPreloads(when: keyof NonNullable<Feature['preload']>): Loader<unknown>[];
}

export function registeredBy(features: Feature[]): Registered {
  const all = (what: 'modals' | 'screens' | 'containers') =>
    Object.assign({}, ...features.map(feature => feature[what]));
  return {
    modals: all('modals'),
    screens: all('screens'),
    containers: all('containers'),
    mediaContent: features.find(feature => feature.mediaContent)?.mediaContent ?? emptyMediaContent,
    getLayers: place => features.flatMap(({ layers }) => layers?.[place] ?? []),
    getPreloads: when => features.flatMap(({ preload }) => preload?.[when] ?? []),
  };
}

export const RegisteredContext = createContext(registeredBy([]));

export const useRegistered = () => useContext(RegisteredContext);
