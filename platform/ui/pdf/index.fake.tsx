import { createElement } from 'react';
import type { PdfProps } from './types';

/** Renders as a `Pdf` host element with its props, for tests to inspect and to fire events on. */
export const Pdf = (props: PdfProps) => createElement('Pdf', { ...props, testID: 'pdf' });
