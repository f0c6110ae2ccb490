import { DevSettings } from 'react-native';
import type { Developer } from './types';

export const developer: Developer = {
  inspectorUrl: 'http://127.0.0.1:8420',
  // React Native's own menu, which only debug builds have. It can't drop an item again.
  onMenuRequest(open) {
    let isWanted = true;
    DevSettings.addMenuItem('Open tester menu', () => isWanted && open());
    return () => {
      isWanted = false;
    };
  },
};
