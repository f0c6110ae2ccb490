import { createElement } from 'react';
import type { LottieProps } from './types';

/** Renders as a `Lottie` host element with its props, for tests to inspect. */
export const Lottie = ({ ref: _, ...props }: LottieProps) => createElement('Lottie', props);
