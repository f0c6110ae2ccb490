// Web implementation of the clipboard: the browser's own, and a line in the simulator's panel.
import { phone } from '@/platform/simulated/phone';
import { copyText } from './copyText';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  async setString(text) {
    phone.ask('clipboard', 'setString', text);
    await copyText(text);
  },
};
