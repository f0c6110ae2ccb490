// Web implementation of install attribution: the simulator's panel sets the match.
import { phone } from '@/platform/simulated/phone';
import type { FingerprintBridge } from './types';

/** How many milliseconds a service needs for its answer. */
const timeToAsk = 800;

export const Fingerprint: FingerprintBridge = {
  async validate() {
    phone.ask('attribution', 'validate');
    await new Promise(resolve => setTimeout(resolve, timeToAsk));
    return { ...phone.state.attribution };
  },
};
