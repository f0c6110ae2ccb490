// In a browser: the panel decides what led to the installation.
import { phone } from '../playedPhone/phone';
import type { FingerprintBridge } from './types';

export const Fingerprint: FingerprintBridge = {
  async validate() {
    phone.ask('attribution', 'validate');
    return { ...phone.state.attribution };
  },
};
