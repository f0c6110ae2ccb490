// Native implementation of the app state. iOS's brief "inactive" state (a call, Control Center) doesn't count
// as background.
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
