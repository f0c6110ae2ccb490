// On the phone: every message reaches the app by itself, so none is ever left behind.
import { host } from '@/platform/host';
import type { ReceivedMessagesBridge } from './types';

export const ReceivedMessages: ReceivedMessagesBridge = {
  checkForPending: () => void setTimeout(() => host.emit('fetch_pending_messages', {})),
  resetPending: () => {},
};
