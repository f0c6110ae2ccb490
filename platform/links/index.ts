import { Linking } from 'react-native';
import { isAllowed, refuseOthers, refuseUnsafe } from './isAllowed';
import type { Links } from './types';

export const links: Links = {
  canOpen: async url => isAllowed(url) && Linking.canOpenURL(url),
  async open(url) {
    refuseOthers(url);
    await Linking.openURL(url);
  },
  async openApp(url) {
    refuseUnsafe(url);
    await Linking.openURL(url);
  },
  openAppSettings: () => Linking.openSettings(),
  openDisplaySettings: () => Linking.sendIntent('android.settings.DISPLAY_SETTINGS'),
  launchLink: async () => (await Linking.getInitialURL()) ?? null,
};
