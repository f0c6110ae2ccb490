// Native implementation of the host: forwards incoming links and notifications. A link goes to both the
// church switch and the navigator.
import { Linking } from 'react-native';
import { onNotification } from '@/platform/push/notifications';
import { createHost } from './createHost';

export const host = createHost(emit => {
  Linking.addEventListener('url', ({ url }) => {
    emit('host_link_opened', { url });
    emit('url', { url });
  });
  onNotification(message => emit('gcm_message_received', message));
});
