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
};
