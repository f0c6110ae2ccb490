// What only one platform shows, and why.
import type { Os } from '@/phones/types';

export interface Difference {
  os: Os;
  text: RegExp;
  /** Only there. */
  step?: string;
  reason: string;
}

export const differences: Difference[] = [
  {
    os: 'android',
    text: /^Profile$/,
    reason: "An iPhone's profile has no title bar, but buttons over the cover",
  },
  { os: 'ios', text: /^Revert app icon$/, reason: 'Only an iPhone takes the icon of a church' },
];
