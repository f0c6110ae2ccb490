// Native implementation of pending messages: always empty, since every message is delivered to the app
// directly.
import { host } from '@/platform/host';
import type { ReceivedMessagesBridge } from './types';

export const ReceivedMessages: ReceivedMessagesBridge = {
  checkForPending: () => void setTimeout(() => host.emit('fetch_pending_messages', {})),
  resetPending: () => {},
};
