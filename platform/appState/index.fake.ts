import type { AppState, AppStateName } from './types';

const listeners = new Set<(state: AppStateName) => void>();
let current: AppStateName = 'active';

export const appState: AppState = {
  subscribe(listener) {
    const subscription = (state: AppStateName) => listener(state);
    listeners.add(subscription);
    listener(current);
    return () => listeners.delete(subscription);
  },
};

export const fakeAppState = {
  change(state: AppStateName) {
    if (state === current) return;
    current = state;
    for (const listener of [...listeners]) listener(state);
  },
  reset() {
    listeners.clear();
    current = 'active';
  },
};
