// On the phone. iOS is "inactive" for a moment under a call or the control centre: the app has not been left.
import { AppState } from 'react-native';
import type { AppStateName, AppState as Contract } from './types';

export const appState: Contract = {
  subscribe(listener) {
    let reported: AppStateName = AppState.currentState === 'background' ? 'background' : 'active';
    listener(reported);
    const subscription = AppState.addEventListener('change', state => {
      if ((state !== 'active' && state !== 'background') || state === reported) return;
      reported = state;
      listener(state);
    });
    return () => subscription.remove();
  },
};
