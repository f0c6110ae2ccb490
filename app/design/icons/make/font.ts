// Builds an icon font from the same outlines as the path tables.
import { Readable } from 'node:stream';
import { text } from 'node:stream/consumers';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';

export interface Glyph {
  name: string;
  codePoint: number;
  path: string;
}

/** Every glyph fills its line from top to bottom, so that a size in points is the size of the square. */
export async function makeFont(family: string, square: number, glyphs: Glyph[]): Promise<Uint8Array> {
  const font = new SVGIcons2SVGFontStream({ fontName: family, fontHeight: square, descent: 0, round: 1 });
  for (const { name, codePoint, path } of glyphs) {
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${square} ${square}"><path d="${path}"/></svg>`;
    const icon = Object.assign(Readable.from([picture]), {
      metadata: { name, unicode: [String.fromCodePoint(codePoint)] },
    });
    font.write(icon);
  }
  font.end();
  return svg2ttf(await text(font), { ts: 0, version: '1.0' }).buffer;
}
