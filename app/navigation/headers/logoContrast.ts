// Decides from a logo's palette whether it has enough contrast on the dark header. Lazy-loaded.
import chroma from 'chroma-js';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { type Bin, readLogoPalette } from './logoPalette';

/** The contrast that the given share of the logo reaches at least. */
function contrastAt(share: number, contrasts: { contrast: number; amount: number }[]): number {
  let covered = 0;
  const reached = contrasts.find(({ amount }) => {
    covered += amount;
    return covered >= share;
  });
  return (reached ?? contrasts.at(-1))?.contrast ?? 0;
}

type LogoInfo = 'SolidBackground' | 'HighContrast' | 'MultipleLowContrast' | 'SingleLowContrast';

export function getLogoInfo(palette: Bin[], defaultBackgroundColor: string, barColor: string): LogoInfo {
  const isSolid = palette.some(
    ({ color, amount }) => amount > 0.4 && chroma.deltaE(chroma(color), defaultBackgroundColor) < 5,
  );
  if (isSolid) return 'SolidBackground';
  const contrasts = palette
    .map(({ color, amount }) => ({ contrast: chroma.contrast(chroma(color), barColor), amount }))
    .sort((a, b) => b.contrast - a.contrast);
  if (contrastAt(0.9, contrasts) > 2 && contrastAt(0.3, contrasts) > 4.5) return 'HighContrast';
  return palette.length > 1 ? 'MultipleLowContrast' : 'SingleLowContrast';
}

/** A logo never changes under its address, so its colors are kept for good. */
async function getBinsCached(url: string, computeBins: (url: string) => Promise<Bin[]>): Promise<Bin[]> {
  const key = `${Storage.LOGO_BINS}-${url}`;
  const stored = await keyValue.getItem(key);
  if (stored !== null) return JSON.parse(stored);
  const palette = await computeBins(url);
  await keyValue.setItem(key, JSON.stringify(palette));
  return palette;
}

export async function isLogoLowContrast(url: string, defaultBackgroundColor: string, barColor: string) {
  return getLogoInfo(await getBinsCached(url, readLogoPalette), defaultBackgroundColor, barColor).endsWith(
    'LowContrast',
  );
}
