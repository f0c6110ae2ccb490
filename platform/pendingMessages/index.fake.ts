import type { ReceivedMessagesBridge } from './types';

/** A test answers a check itself: `host.emit('fetch_pending_messages', …)`. */
export const fakePendingMessages = {
  asked: [] as (keyof ReceivedMessagesBridge)[],
  reset() {
    fakePendingMessages.asked = [];
  },
};

export const ReceivedMessages: ReceivedMessagesBridge = {
  checkForPending: () => void fakePendingMessages.asked.push('checkForPending'),
  resetPending: () => void fakePendingMessages.asked.push('resetPending'),
};
