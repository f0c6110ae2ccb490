// Web implementation of casting: the receiver is the television in the simulator's panel.
import { phone } from '@/platform/simulated/phone';
import type { Cast } from './types';

function getReceiver() {
  if (!phone.receiver) throw new Error('There is no cast session');
  return phone.receiver;
}

export const cast: Cast = {
  on: (wanted, listener) =>
    phone.listen('cast', (name, payload) => {
      if (name === wanted) listener(payload as never);
    }),
  getCastState: async () => phone.receiver?.getCastState() ?? 'NoDevicesAvailable',
  getMediaStatus: async () => phone.receiver?.getMediaStatus() ?? null,
  getCurrentMedia: async () => phone.receiver?.getCurrentMedia() ?? null,
  loadMedia: async request => getReceiver().loadMedia(request),
  play: async () => getReceiver().play(),
  pause: async () => getReceiver().pause(),
  stop: async () => getReceiver().stop(),
  seek: async seconds => getReceiver().seek(seconds),
  setPlaybackRate: async rate => getReceiver().setPlaybackRate(rate),
};
