// Vibration, which has nothing to answer.
import type { Subject } from '@/phones/types';

export const haptics: Subject = () => ({
  expo: { ExpoHaptics: { impactAsync: async () => {}, notificationAsync: async () => {} } },
  reactNative: { Vibration: { getConstants: () => ({}), vibrate() {}, cancel() {} } },
});
