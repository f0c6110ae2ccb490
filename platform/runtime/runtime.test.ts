// The browser's implementation.
import { runtime } from './index.web';

test.each([
  ['ends', Promise.resolve()],
  ['is paused, because its screen was covered meanwhile', new Promise(() => {})],
])('work that waits for a transition goes on when that %s', async (_, finished) => {
  const transition = {
    playState: 'running',
    effect: { getComputedTiming: () => ({ endTime: 250 }) },
    finished,
  };
  Object.assign(globalThis, { document: { getAnimations: () => [transition] } });
  await runtime.afterInteractions();
  Reflect.deleteProperty(globalThis, 'document');
});
