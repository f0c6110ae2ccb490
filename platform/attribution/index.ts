// Native implementation of install attribution: no service is configured, so nothing ever matches.
import type { FingerprintBridge } from './types';

export const Fingerprint: FingerprintBridge = {
  validate: async () => ({ reason: 'NoMatch' }),
};
