// On the phone: links from outside come through the toolkit, and so do notifications. A link goes to the church switch
// and to the navigator.
import { addEventListener } from 'expo-linking';
import { onNotification } from '@/platform/push/notifications';
import { createHost } from './createHost';

export const host = createHost(emit => {
  addEventListener('url', ({ url }) => {
    emit('host_link_opened', { url });
    emit('url', { url });
  });
  onNotification(message => emit('gcm_message_received', message));
});
