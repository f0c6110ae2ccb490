// Web implementation of haptics: a line in the simulator's panel.
import { phone } from '@/platform/simulated/phone';
import type { Haptics } from './types';

function tell(call: 'impact' | 'notify', kind: string) {
  try {
    phone.ask('haptics', call, kind);
  } catch {
    // The phone refuses the service.
  }
}

export const haptics: Haptics = {
  impact: strength => tell('impact', strength),
  notify: kind => tell('notify', kind),
};
