// The picture that covers the app as it starts.
import type { Subject } from '@/phones/types';

export const splashScreen: Subject = ({ tell }) => ({
  expo: {
    ExpoSplashScreen: {
      preventAutoHideAsync: async () => true,
      internalPreventAutoHideAsync: async () => true,
      internalMaybeHideAsync: async () => true,
      setOptions() {},
      hide: () => tell('hides the splash screen'),
      hideAsync: async () => tell('hides the splash screen'),
    },
  },
});
