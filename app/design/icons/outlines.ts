// The outlines of all font icons, by family and `charMapHex` key.
import { supportedFeatures } from '@/app/core/config/capabilities';
import { lazyValue } from '@/app/core/lazy/lazyValue';
import { charMapHex, type IconFamily, uiFontFamily } from './glyphs';
import uiOutlines from './tables/ui-icons.json';

type PathTable = Record<string, string | undefined>;

/** Icons that share a drawing share its entry: theirs holds the key of the first one. */
export const outlineIn = (table: PathTable, key: string | undefined) => {
  const entry = key && table[key];
  return entry && (table[entry] ?? entry);
};

const streamline = lazyValue(async () => {
  const { streamlineOutlines } = await import('./streamlineOutlines');
  return streamlineOutlines;
});

/** Call it once the first screen stands, and most icons are there when they are first shown. */
export function loadStreamlineOutlines(): void {
  if (supportedFeatures.SVG_ICON_FONT()) void streamline.preload();
}

/** Nothing for an unknown name, and as long as the family's outlines are on their way. */
export function outlineOf(name: string, family: IconFamily) {
  const table = family === uiFontFamily ? uiOutlines : streamline.read()?.[family];
  return table && outlineIn(table, charMapHex.get(name));
}

/** The same for a component that draws anew when they have come. */
export function useLazyOutline(name: string, family: Exclude<IconFamily, typeof uiFontFamily>) {
  const tables = streamline.useValue();
  return tables && outlineIn(tables[family], charMapHex.get(name));
}
