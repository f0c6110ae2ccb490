// Web implementation of links: opens a new tab and logs it in the simulator's panel, which can also launch
// the app with a link.
import { phone } from '@/platform/simulated/phone';
import { isAllowed, refuseOthers } from './isAllowed';
import type { Links } from './types';

/** No website exists under these hosts, so the demo server shows which address would open. */
const isMadeUp = (url: string) => /^https?:\/\/[^/?#]+\.example(?=[:/?#]|$)/i.test(url);

export const links: Links = {
  canOpen: async url => isAllowed(url),
  async open(url) {
    refuseOthers(url);
    phone.ask('links', 'open', url);
    window.open(isMadeUp(url) ? `/outside?${new URLSearchParams({ url })}` : url, '_blank', 'noopener');
  },
  // A browser doesn't tell whether an app took a URL, so other apps count as not installed.
  openApp: url => links.open(url),
  async openAppSettings() {
    phone.ask('links', 'openAppSettings');
  },
  async openDisplaySettings() {
    phone.ask('links', 'openDisplaySettings');
  },
  launchLink: async () => phone.state.launchLink ?? null,
};
