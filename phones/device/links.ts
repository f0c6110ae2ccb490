// Links that open the app, and those that it opens.
import type { Subject } from '@/phones/types';
import { readLaunch } from './launch';

declare module '@/phones/types' {
  interface Controls {
    /** Somebody presses a link into the app, such as in an e-mail. */
    openLink(url: string): void;
  }
}

export const links: Subject = phone => {
  const { tell, emit, controls } = phone;
  const initial = readLaunch(phone).link ?? null;
  const linking = {
    getInitialURL: async () => initial,
    canOpenURL: async () => true,
    openURL: async (url: string) => {
      tell(`opens ${url}`);
      return true;
    },
    openSettings: async () => tell("opens the phone's settings"),
  };
  return {
    controls: {
      openLink(url) {
        controls.leaveApp();
        emit('url', { url });
        controls.returnToApp();
      },
    },
    reactNative: { IntentAndroid: linking, LinkingManager: linking },
  };
};
