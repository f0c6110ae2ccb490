import type { Clipboard } from './types';

export const fakeClipboard = {
  text: undefined as string | undefined,
  failure: undefined as Error | undefined,
  reset() {
    fakeClipboard.text = undefined;
    fakeClipboard.failure = undefined;
  },
};

export const clipboard: Clipboard = {
  async setString(text) {
    if (fakeClipboard.failure) throw fakeClipboard.failure;
    fakeClipboard.text = text;
  },
};
