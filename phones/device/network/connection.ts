// Tells the app whether the phone is online.
import type { Network, Subject } from '@/phones/types';

declare module '@/phones/types' {
  interface Controls {
    /** Switches the phone's way to the internet on or off. */
    connect(isOnline: boolean): void;
  }
}

export const describeConnection = ({ isOnline }: Network) => ({
  type: isOnline ? 'wifi' : 'none',
  isConnected: isOnline,
  isInternetReachable: isOnline,
  isWifiEnabled: true,
  details: isOnline ? { isConnectionExpensive: false } : null,
});

export const connection: Subject = ({ network, emit }) => ({
  controls: {
    connect(isOnline) {
      network.isOnline = isOnline;
      emit('netInfo.networkStatusDidChange', describeConnection(network));
    },
  },
  reactNative: { RNCNetInfo: { configure() {}, getCurrentState: async () => describeConnection(network) } },
});
