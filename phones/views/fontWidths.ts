// Reads how wide a font's characters are, from the tables in its file.
import { readFileSync } from 'node:fs';
import { brotliDecompressSync } from 'node:zlib';
import { readVariations } from './fontVariations';

export interface Font {
  /** The width of a text in one line, as a part of the font's size. */
  widthOf(text: string, weight: number): number;
  lineHeight: number;
}

/** By the numbers that the format's directory has for common tables, as far as they are needed here. */
const commonTables: Record<number, string> = {
  0: 'cmap',
  1: 'head',
  2: 'hhea',
  3: 'hmtx',
  10: 'glyf',
  11: 'loca',
  39: 'avar',
  47: 'fvar',
};

/** Reads the tables of a WOFF2 file. */
function readTables(file: Buffer): Map<string, Buffer> {
  let at = 48;
  const readNumber = () => {
    let value = 0;
    for (;;) {
      const byte = file[at++]!;
      value = value * 128 + (byte & 127);
      if (byte < 128) return value;
    }
  };
  const lengths: [string, number][] = [];
  for (let rest = file.readUInt16BE(12); rest > 0; rest--) {
    const flags = file[at++]!;
    const known = flags & 63;
    let name = commonTables[known] ?? String(known);
    if (known === 63) {
      name = file.toString('latin1', at, at + 4);
      at += 4;
    }
    const length = readNumber();
    const version = flags >> 6;
    // Outlines are transformed unless their version is 3, other tables if they have one.
    const isTransformed = name === 'glyf' || name === 'loca' ? version !== 3 : version !== 0;
    lengths.push([name, isTransformed ? readNumber() : length]);
    if (name === 'hmtx' && isTransformed) lengths.at(-1)![0] = 'hmtx+';
  }
  const data = brotliDecompressSync(file.subarray(at, at + file.readUInt32BE(20)));
  let start = 0;
  return new Map(
    lengths.map(([name, length]) => {
      start += length;
      return [name, data.subarray(start - length, start)];
    }),
  );
}

/** Gives each character's glyph. */
function readCharacters(cmap: Buffer): (code: number) => number {
  const subtables = Array.from({ length: cmap.readUInt16BE(2) }, (_, place) =>
    cmap.readUInt32BE(8 + place * 8),
  );
  const table = subtables.map(at => cmap.subarray(at)).find(it => [4, 12].includes(it.readUInt16BE(0)));
  if (!table) throw new Error('The font has no table of characters that is known here');
  if (table.readUInt16BE(0) === 12) {
    const groups = Array.from({ length: table.readUInt32BE(12) }, (_, place) =>
      [0, 4, 8].map(offset => table.readUInt32BE(16 + place * 12 + offset)),
    );
    return code => {
      const group = groups.find(([first, last]) => code >= first! && code <= last!);
      return group ? group[2]! + code - group[0]! : 0;
    };
  }
  const size = table.readUInt16BE(6);
  return code => {
    for (let at = 0; at < size; at += 2) {
      if (table.readUInt16BE(14 + at) < code) continue;
      const first = table.readUInt16BE(16 + size + at);
      if (code < first) return 0;
      const delta = table.readUInt16BE(16 + size * 2 + at);
      const rangeAt = 16 + size * 3 + at;
      const range = table.readUInt16BE(rangeAt);
      if (range === 0) return (code + delta) & 0xffff;
      const glyph = table.readUInt16BE(rangeAt + range + (code - first) * 2);
      return glyph && (glyph + delta) & 0xffff;
    }
    return 0;
  };
}

export function readFont(path: string): Font {
  const tables = readTables(readFileSync(path));
  const unit = tables.get('head')!.readUInt16BE(18);
  const header = tables.get('hhea')!;
  const count = header.readUInt16BE(34);
  // Transformed metrics have flags first, then all widths together.
  const together = tables.get('hmtx+');
  const widthOfGlyph = (glyph: number) => {
    const place = Math.min(glyph, count - 1);
    return together ? together.readUInt16BE(1 + place * 2) : tables.get('hmtx')!.readUInt16BE(place * 4);
  };
  const glyphOf = readCharacters(tables.get('cmap')!);
  const variationOf = readVariations(tables);
  const widths = new Map<string, number>();
  const measure = (character: string, weight: number) => {
    const glyph = glyphOf(character.codePointAt(0)!);
    // Emoji, from another font, are square.
    return glyph ? (widthOfGlyph(glyph) + variationOf(glyph, weight)) / unit : 1;
  };
  return {
    lineHeight: (header.readInt16BE(4) - header.readInt16BE(6) + header.readInt16BE(8)) / unit,
    widthOf(text, weight) {
      const key = `${weight} ${text}`;
      const known = widths.get(key);
      if (known !== undefined) return known;
      const width = [...text].reduce((sum, character) => sum + measure(character, weight), 0);
      widths.set(key, width);
      return width;
    },
  };
}
