// Where the phone is. Its owner doesn't tell the app.
import type { Subject } from '../types';

export const position: Subject = () => {
  const refused = { status: 'denied', granted: false, canAskAgain: true, expires: 'never' };
  return {
    expo: {
      ExpoLocation: {
        hasServicesEnabledAsync: async () => true,
        getForegroundPermissionsAsync: async () => ({ ...refused, status: 'undetermined' }),
        requestForegroundPermissionsAsync: async () => refused,
      },
    },
  };
};
