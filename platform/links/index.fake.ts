import { isAllowed, refuseOthers, refuseUnsafe } from './isAllowed';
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

function launch(url: string) {
  if (fakeLinks.unknown.includes(url)) throw new Error(`Nothing opens ${url}`);
  fakeLinks.opened.push(url);
}

export const links: Links = {
  canOpen: async url => isAllowed(url) && !fakeLinks.unknown.includes(url),
  async open(url) {
    refuseOthers(url);
    launch(url);
  },
  async openApp(url) {
    refuseUnsafe(url);
    launch(url);
  },
  async openAppSettings() {
    fakeLinks.opened.push('app-settings:');
  },
  async openDisplaySettings() {
    fakeLinks.opened.push('display-settings:');
  },
  async launchLink() {
    if (fakeLinks.launchLink instanceof Error) throw fakeLinks.launchLink;
    return fakeLinks.launchLink;
  },
};
