// Fonts that the app brings, such as its icons.
import type { Subject } from '@/phones/types';

export const fonts: Subject = () => {
  const loaded: string[] = [];
  return {
    expo: {
      ExpoFontLoader: {
        getLoadedFonts: () => [...loaded],
        loadAsync: async (name: string) => void loaded.push(name),
      },
      ExpoAsset: { downloadAsync: async (address: string) => address },
    },
  };
};
