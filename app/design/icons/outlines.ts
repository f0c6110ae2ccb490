// The outlines of the font icons. The two large families are lazy-loaded in small pieces, by code point.
import { type LazyValue, lazyValue } from '@/app/core/lazy/lazyValue';
import { runtime } from '@/platform/runtime';
import { findKey, type IconFamily, pieceIdOf, uiFontFamily } from './glyphs';
import { groupLoaders, pieceLoaders } from './tables/pieceLoaders';
import uiOutlines from './tables/ui-icons.json';

type PathTable = Record<string, string | undefined>;

export type LazyFamily = Exclude<IconFamily, typeof uiFontFamily>;

/** Both forms of its icons, so that a tab can switch between them without another load. */
export type OutlinePiece = Record<LazyFamily, PathTable>;

/** Pieces that come in one request, by their ids. A phone evaluates each of them when it is read. */
export type OutlineGroup = Record<string, OutlinePiece>;

/** Icons that share a drawing share its entry: theirs holds the key of the first one. */
export const outlineIn = (table: PathTable, key: string | undefined) => {
  const entry = key && table[key];
  return entry && (table[entry] ?? entry);
};

/** By piece, what the background loading has brought. */
const groups = new Map<string, OutlineGroup>();

const pieces = new Map(
  Object.entries(pieceLoaders).map(([id, load]) => [
    id,
    lazyValue<OutlinePiece>(async () => groups.get(id)?.[id] ?? (await load()).default),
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

/** In pieces, between which the user's presses are answered. A failure pauses it. */
export const allOutlines = lazyValue(async () => {
  for (const loadGroup of groupLoaders) {
    const group = await loadGroup();
    for (const id of Object.keys(group)) {
      await runtime.afterInteractions();
      groups.set(id, group);
      if (!(await pieces.get(id)?.preload())) throw new Error(`Icon outlines stopped loading at piece ${id}`);
    }
  }
  return true;
});
