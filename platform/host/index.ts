// On the phone: links from outside come through the toolkit. Each goes to the church switch and to the navigator.
import { addEventListener } from 'expo-linking';
import { createHost } from './createHost';

export const host = createHost(emit => {
  addEventListener('url', ({ url }) => {
    emit('host_link_opened', { url });
    emit('url', { url });
  });
});
