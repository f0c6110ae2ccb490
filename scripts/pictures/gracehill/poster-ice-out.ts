/*
 * Draws ice floes as flat polygons on a dark wash, then sets the title and imprint over them.
 * Points are given as shares of the sheet, so the same floes stretch to any format. Only the
 * height of the title box depends on whether the sheet is wide.
 */
import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, shape } from '@/scripts/pictures/kit/sheet';
import { broad, title } from '@/scripts/pictures/kit/type';

/** The ice has broken, and the dark water is back. */
export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  sheet.wash('#2e4f7a');
  const at = (across: number, down: number) => ({ x: left + width * across, y: height * down });
  // Shares of -0.02 and 1.02 lie just outside the sheet, so those floes run off its edge without a
  // gap. Order matters, because the second floe is picked by its index for the orange fill.
  const floes = [
    [at(-0.02, 0.5), at(0.2, 0.46), at(0.31, 0.62), at(0.2, 0.84), at(-0.02, 0.8)],
    [at(0.24, 0.44), at(0.56, 0.5), at(0.53, 0.72), at(0.35, 0.62)],
    [at(0.6, 0.5), at(1.02, 0.42), at(1.02, 0.66), at(0.76, 0.76), at(0.58, 0.7)],
    [at(0.36, 0.68), at(0.52, 0.78), at(0.72, 0.8), at(0.66, 1.02), at(0.42, 1.02), at(0.3, 0.82)],
    [at(0.78, 0.81), at(1.02, 0.72), at(1.02, 1.02), at(0.72, 1.02)],
    [at(-0.02, 0.87), at(0.24, 0.89), at(0.36, 1.02), at(-0.02, 1.02)],
  ];
  floes.forEach((points, index) => {
    sheet.draw(shape(points, index === 1 ? '#f0a050' : '#eef2ee'));
  });
  title(sheet, ['Ice-out'], broad, '#eef2ee', {
    x: left + margin,
    y: margin,
    width: width - margin * 2,
    height: height * (sheet.isWide ? 0.34 : 0.36),
  });
  // The text has the colour of the wash and would vanish on open water, so it needs the last floe
  // beneath it.
  imprint(sheet, 'Lamentations 3', '#2e4f7a', 'left', height - 34);
  paper(sheet);
};
