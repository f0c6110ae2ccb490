// Loads icons before they are rendered, as outlines or as fonts, whichever this phone uses.
import { useEffect } from 'react';
import { supportedFeatures } from '@/app/core/config/capabilities';
import { alternateFontFamily, fontFamily } from './glyphs';
import { preloadFont } from './iconFonts';
import { glyphNameOf } from './iconNames';
import { allOutlines, pieceOf } from './outlines';

/** After this, a screen without some icons is better than no screen. */
const longestWait = 2000;

/** For icons that must appear together with their screen. Never rejects. */
export function preloadIcons(names: string[]): Promise<void> {
  const loads = supportedFeatures.SVG_ICON_FONT()
    ? names.map(name => pieceOf(glyphNameOf(name, false))?.preload())
    : [preloadFont(fontFamily), preloadFont(alternateFontFamily)];
  return new Promise(resolve => {
    const timer = setTimeout(resolve, longestWait);
    void Promise.all(loads).then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}

/** Leaves the first screen time to load its rows and pictures. */
const backgroundDelay = 5000;

/** Loads the remaining outlines in the background, so that later screens have their icons at once, also offline. */
export function useBackgroundIconLoading(): void {
  useEffect(() => {
    if (!supportedFeatures.SVG_ICON_FONT()) return;
    const timer = setTimeout(allOutlines.preload, backgroundDelay);
    return () => clearTimeout(timer);
  }, []);
}
