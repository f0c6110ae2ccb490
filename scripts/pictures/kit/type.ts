// Typesets titles: lines of text fitted into a box by their glyph bounds.

import { type Face, group, type Sheet } from './sheet';

export const block: Face = { family: 'Archivo', weight: 900, stretch: 62, spacing: -0.005 };
export const sturdy: Face = { family: 'Archivo', weight: 850, stretch: 100, spacing: -0.03 };
export const broad: Face = { family: 'Archivo', weight: 900, stretch: 125, spacing: -0.03 };
export const small: Face = { family: 'Archivo', weight: 600, stretch: 104, spacing: 0.005 };
export const bookish: Face = { family: 'Fraunces', weight: 600, spacing: -0.025 };
export const slanted: Face = { family: 'Fraunces', weight: 600, italic: true, spacing: -0.025 };

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Setting {
  align?: 'left' | 'middle' | 'right';
  /** Where the lines stand when the box is higher than they are */
  stand?: 'top' | 'middle' | 'bottom';
  /** Distance between the lines' ink, as a share of a capital's height */
  gap?: number;
  /** Every line as wide as the box */
  justified?: boolean;
}

interface SetLine extends Box {
  text: string;
  size: number;
}

export function styleOf({ family, weight, stretch = 100, italic = false, spacing = 0 }: Face): string {
  const drawn = family === 'Fraunces' ? `;font-variation-settings:'opsz' 64,'SOFT' 0,'WONK' 0` : '';
  const slant = italic ? 'italic' : 'normal';
  return `font-family:${family};font-weight:${weight};font-stretch:${stretch}%;font-style:${slant};letter-spacing:${spacing}em${drawn}`;
}

/** One line, its ink beginning at x and standing on the baseline y. */
export function letters(text: string, face: Face, size: number, x: number, y: number, fill: string): string {
  return `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" style="${styleOf(face)}">${text.replace('&', '&amp;')}</text>`;
}

/** Fits the lines into the box, as large as they go, and tells where each one stands. */
function layOut(sheet: Sheet, lines: string[], face: Face, box: Box, setting: Setting = {}): SetLine[] {
  const { align = 'left', stand = 'top', gap = 0.22, justified = false } = setting;
  const capital = sheet.measure('H', face).above;
  const sizes = lines.map(text => sheet.measure(text, face));
  const widths = sizes.map(({ start, end }) => end - start);
  const fitted = widths.map(width => box.width / (justified ? width : Math.max(...widths)));
  const heightOf = (all: number[]) =>
    all.reduce((sum, size, index) => sum + size * capital * (index < all.length - 1 ? 1 + gap : 1), 0);
  const shrink = Math.min(1, box.height / heightOf(fitted));
  const final = fitted.map(size => size * shrink);
  const spare = box.height - heightOf(final);
  let y = box.y + (stand === 'top' ? 0 : stand === 'middle' ? spare / 2 : spare);
  return lines.map((text, index) => {
    const size = final[index]!;
    const width = widths[index]! * size;
    const room = box.width - width;
    const x = box.x + (align === 'left' ? 0 : align === 'middle' ? room / 2 : room);
    const top = y;
    y += size * capital * (1 + gap);
    return { text, size, x, y: top, width, height: size * capital };
  });
}

export function title(
  sheet: Sheet,
  lines: string[],
  face: Face,
  fill: string,
  box: Box,
  setting: Setting = {},
): SetLine[] {
  const set = layOut(sheet, lines, face, box, setting);
  const drawn = set.map(({ text, size, x, y, height }) =>
    letters(text, face, size, x - sheet.measure(text, face).start * size, y + height, fill),
  );
  sheet.draw(group('', ...drawn));
  return set;
}
