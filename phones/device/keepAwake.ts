// Keeps the screen on, for as long as any part of the app asks for it.
import type { Subject } from '@/phones/types';

export const keepAwake: Subject = ({ os, tell }) => {
  const tags = new Set<string>();
  const change = (run: () => void) => {
    const before = tags.size > 0;
    run();
    if (tags.size > 0 !== before) tell(before ? 'lets the screen turn off' : 'keeps the screen on');
    if (os === 'ios') return true;
  };
  return {
    expo: {
      ExpoKeepAwake: {
        activate: async (tag: string) => change(() => tags.add(tag)),
        deactivate: async (tag: string) => change(() => tags.delete(tag)),
        isActivated: async () => tags.size > 0,
      },
    },
  };
};
