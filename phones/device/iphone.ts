// What the app's own Swift module does.
import type { Subject } from '../types';

export const iphone: Subject = ({ os }) => {
  if (os !== 'ios') return {};
  let icon: string | null = null;
  return {
    expo: {
      Iphone: {
        getOutputs: () => [{ deviceName: 'iPhone', portType: 'Speaker' }],
        excludeFromBackup: async () => {},
        getIconName: async () => icon,
        setIconName: async (name: string | null) => {
          icon = name;
        },
      },
    },
  };
};
