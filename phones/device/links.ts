// Links that open the app, and those that it opens.
import type { Subject } from '../types';

export const links: Subject = ({ tell }) => {
  const linking = {
    getInitialURL: async () => null,
    canOpenURL: async () => true,
    openURL: async (url: string) => {
      tell(`opens ${url}`);
      return true;
    },
    openSettings: async () => tell("opens the phone's settings"),
  };
  return {
    reactNative: { IntentAndroid: linking, LinkingManager: linking },
    expo: { ExpoLinking: { getLinkingURL: () => null, clearInitialURL() {} } },
  };
};
