import { phone } from '../playedPhone/phone';
import type { Runtime } from './types';

const endsSometime = ({ effect, playState }: Animation) =>
  playState === 'running' && effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY;

export const runtime: Runtime = {
  async afterInteractions() {
    await Promise.allSettled(
      document
        .getAnimations()
        .filter(endsSometime)
        .map(({ finished }) => finished),
    );
  },
  onUncaughtError(listener) {
    window.addEventListener('error', ({ error }) => {
      // Without an error it is only a notice that an element was resized while it was being measured.
      if (error) listener(error, true);
    });
    window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, false));
  },
  restart: () => void phone.restart(),
  exitApp: () => phone.exit(),
};

// The panel can let the script fail. Later, since whoever tells the news catches what comes back.
phone.listen('runtime', name => {
  setTimeout(() => {
    if (name === 'fatalError') throw new Error('A fatal error from the panel');
    Promise.reject(new Error('An uncaught error from the panel'));
  });
});
