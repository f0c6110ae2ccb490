import { createElement } from 'react';
import type { MapProps } from './types';

/** Renders as a `MapView` host element with its props, for tests to inspect. */
export const MapView = (props: MapProps) => createElement('MapView', props);
