// Web implementation of install attribution: the simulator's panel sets the match.
import { phone } from '@/platform/simulated/phone';
import type { FingerprintBridge } from './types';

/** An iPhone has to ask a service. On Android the answer lies ready, and the app waits by itself. */
const timeToAsk = 800;

export const Fingerprint: FingerprintBridge = {
  async validate() {
    phone.ask('attribution', 'validate');
    if (phone.state.os === 'ios') await new Promise(resolve => setTimeout(resolve, timeToAsk));
    return { ...phone.state.attribution };
  },
};
