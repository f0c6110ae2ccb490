/*
 * Draws a canoe from above, centred on x = 0, with the title over it. Hull, seats and paddles
 * share the same centre line y and half length, so they move and scale together. Later shapes
 * cover earlier ones: outer hull, inner hull, seats, paddles.
 */
import { imprint, margin, paper } from '@/scripts/pictures/kit/print';
import { type Drawing, group, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { block, title } from '@/scripts/pictures/kit/type';

/** One canoe from above, and a paddle at each end that wants to go its own way. */
export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  sheet.wash('#f0a050');
  const y = height * (sheet.isWide ? 0.7 : 0.74);
  const half = width * 0.43;
  const girth = sheet.isWide ? 118 : 104;
  // A quadratic curve reaches only halfway to its control point, so a girth of 118 puts the
  // control 236 away and the hull's side 118 from the centre line.
  const hull = (share: number, fill: string) =>
    path(
      `M${-half * share} ${y} Q0 ${y - girth * 2 * share} ${half * share} ${y} Q0 ${y + girth * 2 * share} ${-half * share} ${y}Z`,
      fill,
    );
  const paddle = (x: number, turn: number) =>
    group(
      `transform="translate(${x} ${y}) rotate(${turn})"`,
      rectangle(-8, -210, 16, 330, '#f5ead3', 'rx="8"'),
      path('M-30 -196 Q-36 -300 0 -312 Q36 -300 30 -196 L8 -170 H-8Z', '#f5ead3'),
    );
  // The outer seats are shorter because the hull narrows: at 0.42 of the half length the inner
  // hull reaches about 0.65 of the girth, and the seat 0.62.
  sheet.draw(
    hull(1, '#2e4f7a'),
    hull(0.86, '#1c2f4b'),
    ...[-0.42, 0, 0.42].map(seat =>
      rectangle(
        half * seat - 13,
        y - girth * (seat ? 0.62 : 0.84),
        26,
        girth * (seat ? 1.24 : 1.68),
        '#2e4f7a',
      ),
    ),
    paddle(-half * 0.55, 24),
    paddle(half * 0.55, 204),
  );
  // The turns 24 and 204 above differ by half a circle, so one blade points up and the other down.
  const box = {
    x: left + margin,
    y: margin,
    width: width - margin * 2,
    height: height * (sheet.isWide ? 0.34 : 0.38),
  };
  title(
    sheet,
    sheet.isWide ? ['Two Masters, One Canoe'] : ['Two Masters,', 'One Canoe'],
    block,
    '#1c2f4b',
    box,
    {
      gap: 0.16,
    },
  );
  imprint(sheet, 'Matthew 6', '#1c2f4b', 'left', height - 40);
  paper(sheet);
};
