// What only one platform shows, and why.
import type { Os } from '../types';

export interface Difference {
  os: Os;
  text: RegExp;
  /** Only there. */
  step?: string;
  reason: string;
}

export const differences: Difference[] = [];
