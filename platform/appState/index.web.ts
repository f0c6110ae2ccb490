// Web implementation of the app state: background while the tab is hidden or closed, or when the simulator
// says so.
import { phone } from '@/platform/simulated/phone';
import type { AppState, AppStateName } from './types';

const current = (): AppStateName =>
  phone.state.isInForeground && document.visibilityState === 'visible' ? 'active' : 'background';

export const appState: AppState = {
  subscribe(listener) {
    let reported = current();
    listener(reported);
    const report = () => {
      if (current() === reported) return;
      reported = current();
      listener(reported);
    };
    const unsubscribe = phone.subscribe(report);
    document.addEventListener('visibilitychange', report);
    return () => {
      unsubscribe();
      document.removeEventListener('visibilitychange', report);
    };
  },
};
