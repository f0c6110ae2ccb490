import { addEventListener } from '@react-native-community/netinfo';
import type { Network } from './types';

export const network: Network = {
  subscribe(listener) {
    let reported: boolean | undefined;
    return addEventListener(({ isConnected }) => {
      if (isConnected === null || isConnected === reported) return;
      reported = isConnected;
      listener(isConnected);
    });
  },
};
