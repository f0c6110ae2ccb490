import { isAllowed, refuseOthers } from './isAllowed';
import type { Links } from './types';

export const fakeLinks = {
  opened: [] as string[],
  /** What the phone has no app for. */
  unknown: [] as string[],
  reset() {
    fakeLinks.opened = [];
    fakeLinks.unknown = [];
  },
};

export const links: Links = {
  canOpen: async url => isAllowed(url) && !fakeLinks.unknown.includes(url),
  async open(url) {
    refuseOthers(url);
    if (fakeLinks.unknown.includes(url)) throw new Error(`Nothing opens ${url}`);
    fakeLinks.opened.push(url);
  },
};
