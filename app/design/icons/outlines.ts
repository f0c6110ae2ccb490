// The outlines of all font icons, by family and `charMapHex` key.
import { charMapHex, type IconFamily, type uiFontFamily } from './glyphs';
import { createLate } from './late';
import uiOutlines from './tables/ui-icons.json';

type PathTable = Record<string, string | undefined>;

/** Icons that share a drawing share its entry: theirs holds the key of the first one. */
export const outlineIn = (table: PathTable, key: string | undefined) => {
  const entry = key && table[key];
  return entry && (table[entry] ?? entry);
};

const streamline = createLate('the outlines of icons', async () => {
  const { streamlineOutlines } = await import('./streamlineOutlines');
  return streamlineOutlines;
});

/** Call it once the first screen stands, and most icons are there when they are first shown. */
export const loadStreamlineOutlines = streamline.load;

export const uiOutline = (name: string) => outlineIn(uiOutlines, charMapHex.get(name));

/** Nothing for an unknown name, and as long as the outlines are on their way. */
export function useStreamlineOutline(name: string, family: Exclude<IconFamily, typeof uiFontFamily>) {
  const tables = streamline.useValue();
  return tables && outlineIn(tables[family], charMapHex.get(name));
}
