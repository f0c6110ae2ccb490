import { createElement } from 'react';
import type { MapProps } from './types';

/** Stands in a test's tree as `MapView`, with what it was given. */
export const MapView = (props: MapProps) => createElement('MapView', props);
