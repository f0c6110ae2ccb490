// Tells the app whether the phone is online.
import type { Network, Subject } from '../../types';

export const describeConnection = ({ isOnline }: Network) => ({
  type: isOnline ? 'wifi' : 'none',
  isConnected: isOnline,
  isInternetReachable: isOnline,
  isWifiEnabled: true,
  details: isOnline ? { isConnectionExpensive: false } : null,
});

export const connection: Subject = ({ network }) => ({
  reactNative: { RNCNetInfo: { configure() {}, getCurrentState: async () => describeConnection(network) } },
});
