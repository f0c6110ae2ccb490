// Glyphs of the few navigation icons that differ between iOS and Android.
import { characterOf, keyOf } from './glyphs';

const names = ['back', 'list', 'filter', 'search', 'map', 'checkmark', 'row-indicator', 'settings'];

export const charNumberMap = names.map((name, index): [name: string, codePoint: number] => [
  name,
  0xe000 + index,
]);

export const charMap: ReadonlyMap<string, string> = new Map(
  charNumberMap.map(([name, codePoint]) => [name, characterOf(codePoint)]),
);

export const charMapHex: ReadonlyMap<string, string> = new Map(
  charNumberMap.map(([name, codePoint]) => [name, keyOf(codePoint)]),
);

export const defaultSize = 44;
