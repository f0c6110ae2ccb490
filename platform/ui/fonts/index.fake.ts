import type { Fonts } from './types';

const loaded = new Set<string>();

export const fakeFonts = {
  /** Makes each loading fail. */
  failure: undefined as Error | undefined,
  reset() {
    loaded.clear();
    fakeFonts.failure = undefined;
  },
};

export const fonts: Fonts = {
  isLoaded: name => loaded.has(name),
  async load(name) {
    if (fakeFonts.failure) throw fakeFonts.failure;
    loaded.add(name);
  },
};
