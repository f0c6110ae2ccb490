// On the phone: no service tells where an installation came from, so nothing ever matches.
import type { FingerprintBridge } from './types';

export const Fingerprint: FingerprintBridge = {
  validate: async () => ({ reason: 'NoMatch' }),
};
