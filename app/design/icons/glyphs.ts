// The names of all font icons, mapped to their code points.
import names from './make/names.json';

/** Icon fonts, and path tables of the same names. The first two share names and characters. */
export const fontFamily = 'streamline-outline';
export const alternateFontFamily = 'streamline-filled';
export const uiFontFamily = 'ui-icons';

export type IconFamily = typeof fontFamily | typeof alternateFontFamily | typeof uiFontFamily;

export const defaultSize = 24;

const firstStreamlineCode = 0xe000;
const uiCharacters = 'abcdefghijklmnopqrstuvwxyz1234567';

export const charNumberMap: [name: string, codePoint: number][] = [
  ...names.streamline.map((name, index): [string, number] => [name, firstStreamlineCode + index]),
  ...names.ui.map((name, index): [string, number] => [name, uiCharacters.charCodeAt(index)]),
];

export const characterOf = (codePoint: number) => String.fromCodePoint(codePoint);
export const keyOf = (codePoint: number) => codePoint.toString(16).toUpperCase().padStart(4, '0');

/** Outlines are loaded 16 code points at a time: "E01F" lies in the piece "E01". */
export const pieceIdOf = (key: string) => key.slice(0, -1);

/** The character to write in the icon font. */
export const charMap: ReadonlyMap<string, string> = new Map(
  charNumberMap.map(([name, codePoint]) => [name, characterOf(codePoint)]),
);

/** The key of the outline in the path tables. */
export const charMapHex: ReadonlyMap<string, string> = new Map(
  charNumberMap.map(([name, codePoint]) => [name, keyOf(codePoint)]),
);
