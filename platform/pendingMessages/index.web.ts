// Web implementation of pending messages: the simulator delivers them, and can simulate an older shell
// without this API.
import { host } from '@/platform/host';
import { phone } from '@/platform/simulated/phone';
import type { ReceivedMessagesBridge } from './types';

function ask(call: keyof ReceivedMessagesBridge): boolean {
  if (phone.state.knowsPendingMessages) {
    phone.ask('pendingMessages', call);
    return true;
  }
  console.warn(`Attempted execute ${call} with incompatible shell`);
  return false;
}

export const ReceivedMessages: ReceivedMessagesBridge = {
  checkForPending() {
    if (!ask('checkForPending')) return;
    const pending_messages = phone.state.left.pending.join(',');
    setTimeout(() => host.emit('fetch_pending_messages', { pending_messages }));
  },
  resetPending() {
    if (ask('resetPending')) phone.leave({ pending: [] });
  },
};
