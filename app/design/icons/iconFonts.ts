// The icon fonts as files. A font counts only once it is there: until then its letters would show.

import { createLate, type Late } from '@/app/core/lazy/lazyValue';
import { fonts } from '@/platform/ui/fonts';

const files = {
  'streamline-outline': require('./fonts/streamline-outline.ttf'),
  'streamline-filled': require('./fonts/streamline-filled.ttf'),
  'ui-icons': require('./fonts/ui-icons.ttf'),
  'asset-ios': require('./fonts/asset-ios.ttf'),
  'asset-android': require('./fonts/asset-android.ttf'),
};

export type IconFont = keyof typeof files;

const lateFont = (name: string, file: number): Late<true> =>
  createLate(
    `the font ${name}`,
    async () => {
      await fonts.load(name, file);
      return true as const;
    },
    fonts.isLoaded(name) || undefined,
  );

const lateFonts = Object.fromEntries(
  Object.entries(files).map(([name, file]) => [name, lateFont(name, file)]),
) as Record<IconFont, Late<true>>;

export const useIsFontReady = (font: IconFont) => lateFonts[font].useValue() === true;
