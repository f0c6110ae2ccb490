import { createElement } from 'react';
import type { DrawingProps } from './types';

/** Renders as a `Drawing` host element with its props, for tests to inspect. */
export const Drawing = (props: DrawingProps) => createElement('Drawing', props);
