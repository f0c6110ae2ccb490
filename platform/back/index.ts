import { BackHandler } from 'react-native';
import type { Back } from './types';

export const back: Back = {
  subscribe(deal) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', deal);
    return () => subscription.remove();
  },
};
