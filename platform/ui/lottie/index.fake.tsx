import { createElement } from 'react';
import type { LottieProps } from './types';

/** Stands in a test's tree as `Lottie`, with all that it was asked to play. */
export const Lottie = ({ ref: _, ...props }: LottieProps) => createElement('Lottie', props);
