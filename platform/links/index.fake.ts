import { isAllowed, refuseOthers } from './isAllowed';
import type { Links } from './types';

export const fakeLinks = {
  opened: [] as string[],
  /** What the phone has no app for. */
  unknown: [] as string[],
  launchLink: null as string | null | Error,
  reset() {
    fakeLinks.opened = [];
    fakeLinks.launchLink = null;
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
  async launchLink() {
    if (fakeLinks.launchLink instanceof Error) throw fakeLinks.launchLink;
    return fakeLinks.launchLink;
  },
};
