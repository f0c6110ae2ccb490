// Loads the icon fonts and reports when one is ready; before that, its glyphs would render as fallback text.

import { type LazyValue, lazyValue } from '@/app/core/lazy/lazyValue';
import { fonts } from '@/platform/ui/fonts';

const files = {
  'streamline-outline': require('./fonts/streamline-outline.ttf'),
  'streamline-filled': require('./fonts/streamline-filled.ttf'),
  'ui-icons': require('./fonts/ui-icons.ttf'),
  'asset-ios': require('./fonts/asset-ios.ttf'),
  'asset-android': require('./fonts/asset-android.ttf'),
};

export type IconFont = keyof typeof files;

const lazyFont = (name: string, file: number): LazyValue<true> =>
  lazyValue(async () => {
    await fonts.load(name, file);
    return true as const;
  }, fonts.isLoaded(name) || undefined);

const lazyFonts = Object.fromEntries(
  Object.entries(files).map(([name, file]) => [name, lazyFont(name, file)]),
) as Record<IconFont, LazyValue<true>>;

export const useIsFontReady = (font: IconFont) => lazyFonts[font].useValue() === true;

export const preloadFont = (font: IconFont) => lazyFonts[font].preload();
