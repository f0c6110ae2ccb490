// In a browser: a tab of its own, and a line in the panel, which can also start the app by a link.
import { phone } from '@/platform/simulated/phone';
import { isAllowed, refuseOthers } from './isAllowed';
import type { Links } from './types';

export const links: Links = {
  canOpen: async url => isAllowed(url),
  async open(url) {
    refuseOthers(url);
    phone.ask('links', 'open', url);
    window.open(url, '_blank', 'noopener');
  },
  launchLink: async () => phone.state.launchLink ?? null,
};
