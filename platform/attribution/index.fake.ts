import type { Attribution, FingerprintBridge } from './types';

export const fakeAttribution = {
  /** What the service finds, or the error that it fails with. */
  answer: { reason: 'NoMatch' } as Attribution | Error,
  reset() {
    fakeAttribution.answer = { reason: 'NoMatch' };
  },
};

export const Fingerprint: FingerprintBridge = {
  async validate() {
    if (fakeAttribution.answer instanceof Error) throw fakeAttribution.answer;
    return fakeAttribution.answer;
  },
};
