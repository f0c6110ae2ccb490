// Native implementation of pending messages: the notifications in the tray.
import { getPresentedMessages } from '@/platform/push/notifications';
import { createTrayMessages } from './createTrayMessages';
import type { ReceivedMessagesBridge } from './types';

export const ReceivedMessages: ReceivedMessagesBridge = createTrayMessages(getPresentedMessages);
