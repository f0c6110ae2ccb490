import { createElement } from 'react';
import type { DrawingProps } from './types';

/** Stands in a test's tree as `Drawing`, with all that it was asked to draw. */
export const Drawing = (props: DrawingProps) => createElement('Drawing', props);
