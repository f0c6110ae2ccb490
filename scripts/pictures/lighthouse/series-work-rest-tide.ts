/*
 * Samples a sine wave into a list of points and uses it twice, as the edge of the sea and as the
 * clip for a second, white setting of the title. The dark setting lies beneath, so a letter
 * crossing the surface changes colour exactly at the wave. Thin upright lines divide the sheet
 * into twelve or six columns.
 */
import { imprint, ink, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, line, path } from '@/scripts/pictures/kit/sheet';
import { sturdy, title } from '@/scripts/pictures/kit/type';

/** The day as a tide table. */
export const draw: Drawing = sheet => {
  sheet.wash(ink.white);
  const { height, left, right, width } = sheet;
  const level = height * 0.54;
  const swing = height * (sheet.isWide ? 0.3 : 0.24);
  const length = width * (sheet.isWide ? 0.66 : 0.98);
  const curve: string[] = [];
  // The sine is subtracted because y grows downwards. Running 10 past the right edge makes the
  // last sample cover that edge even when the width is no multiple of 10.
  for (let x = left; x <= right + 10; x += 10)
    curve.push(`${x} ${(level - Math.sin(((x - left) / length) * Math.PI * 2 + 0.35) * swing).toFixed(1)}`);
  sheet.draw(path(`M${curve.join(' L')} V${height + 10} H${left}Z`, ink.sea));
  const cell = width / (sheet.isWide ? 12 : 6);
  // Stopping 1 short of the right edge leaves out a line there, even if repeated addition lands
  // slightly below it.
  for (let x = left + cell; x < right - 1; x += cell)
    sheet.draw(
      line(
        [
          { x, y: 0 },
          { x, y: height },
        ],
        ink.night,
        3,
        'opacity="0.3"',
      ),
    );
  const size = sheet.isWide ? 290 : 250;
  const words = sheet.isWide
    ? ([
        ['Work,', height * 0.13, 'left'],
        ['Rest,', height * 0.42, 'middle'],
        ['Tide', height * 0.71, 'right'],
      ] as const)
    : ([
        ['Work,', margin + 10, 'left'],
        ['Rest,', height * 0.4, 'middle'],
        ['Tide', height * 0.74, 'right'],
      ] as const);
  // Letters change their colour where the water covers them.
  const flood = sheet.define('clipPath', '', path(`M${curve.join(' L')} V${height + 10} H${left}Z`, '#000'));
  // Both colours come from this one function, so the two settings share their positions and the
  // letters line up at the surface.
  const set = (fill: string) =>
    sheet.collect(() => {
      for (const [word, y, align] of words)
        title(
          sheet,
          [word],
          sturdy,
          fill,
          { x: left + margin, y, width: width - margin * 2, height: size * 0.7 },
          { align },
        );
    });
  sheet.draw(set(ink.night), group(`clip-path="${flood}"`, set(ink.white)));
  imprint(sheet, 'On labour, Sabbath and enough', ink.white);
  paper(sheet);
};
