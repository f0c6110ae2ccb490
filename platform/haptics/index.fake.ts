import type { Haptics } from './types';

export const fakeHaptics = {
  /** What the user has felt, such as "impact light". */
  felt: [] as string[],
  reset() {
    fakeHaptics.felt = [];
  },
};

export const haptics: Haptics = {
  impact: strength => void fakeHaptics.felt.push(`impact ${strength}`),
  notify: kind => void fakeHaptics.felt.push(`notify ${kind}`),
};
