// The outlines of the font icons. The two large families are lazy-loaded in small pieces, by code point.
import { type LazyValue, lazyValue } from '@/app/core/lazy/lazyValue';
import { findKey, type IconFamily, pieceIdOf, uiFontFamily } from './glyphs';
import { pieceLoaders } from './tables/pieceLoaders';
import uiOutlines from './tables/ui-icons.json';

type PathTable = Record<string, string | undefined>;

export type LazyFamily = Exclude<IconFamily, typeof uiFontFamily>;

/** Both forms of its icons, so that a tab can switch between them without another load. */
export type OutlinePiece = Record<LazyFamily, PathTable>;

/** Icons that share a drawing share its entry: theirs holds the key of the first one. */
export const outlineIn = (table: PathTable, key: string | undefined) => {
  const entry = key && table[key];
  return entry && (table[entry] ?? entry);
};

const pieces = new Map(
  Object.entries(pieceLoaders).map(([id, load]) => [
    id,
    lazyValue<OutlinePiece>(async () => (await load()).default),
  ]),
);

/** Undefined for a name that the large families don't have. */
export function pieceOf(name: string): LazyValue<OutlinePiece> | undefined {
  const key = findKey(name);
  return key ? pieces.get(pieceIdOf(key)) : undefined;
}

/** Undefined for an unknown name, and while the icon's piece isn't loaded. */
export function outlineOf(name: string, family: IconFamily) {
  const table = family === uiFontFamily ? uiOutlines : pieceOf(name)?.read()?.[family];
  return table && outlineIn(table, findKey(name));
}

/** One piece at a time, to leave the network and the main thread to the user. A failure pauses it. */
export const allOutlines = lazyValue(async () => {
  for (const [id, piece] of pieces) {
    if (!(await piece.preload())) throw new Error(`Icon outlines stopped loading at piece ${id}`);
  }
  return true;
});
