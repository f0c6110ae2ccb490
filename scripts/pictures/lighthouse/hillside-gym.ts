/*
 * Paints a gym set out for a gathering, with a hoop on the far wall and rows of folding chairs
 * either side of an aisle. Wall, windows, floor and hoop come first, then the sunlight on the
 * floor, then the chairs from the back row to the front. The line where wall meets floor sets the
 * height of nearly everything, and the windows and patches of sun share one spacing.
 */
import { corners, grain, sunlight } from '@/scripts/pictures/kit/light';
import { floor, plaster } from '@/scripts/pictures/kit/room';
import { type Drawing, group, line, type Point, path, rectangle } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const foot = height * 0.58;
  plaster(sheet, { x: left, y: 0, width, height: foot }, '#e4dcc6', { x: left + 100, y: 100 });
  sheet.draw(
    rectangle(left, foot - 150, width, 150, '#4f8087'),
    rectangle(left, foot - 158, width, 10, '#f2ead6'),
  );
  const panes = sheet.hasSides ? 7 : 4;
  const step = width / panes;
  for (let pane = 0; pane < panes; pane++) {
    const x = left + step * pane + 24;
    sheet.draw(
      rectangle(x - 9, 46, step - 30, 148, '#4f6a70'),
      rectangle(x, 55, step - 48, 130, sheet.down(55, 185, ['#7fb4cf', '#e9f1e2'])),
      rectangle(x + (step - 48) / 2 - 3, 55, 6, 130, '#4f6a70'),
      rectangle(x, 118, step - 48, 6, '#4f6a70'),
    );
  }
  floor(sheet, foot, '#c68f54', { x: 0, y: foot - 420 }, 30);
  // The hoop
  const x = 0;
  const board = foot - 330;
  // The post goes first so that the board hides its upper part.
  sheet.draw(
    rectangle(x - 9, board + 60, 18, 130, '#3f474f'),
    rectangle(x - 128, board - 60, 256, 166, '#f7f4ea', 'stroke="#5b656d" stroke-width="6"'),
    rectangle(x - 46, board + 16, 92, 66, 'none', 'stroke="#d2542f" stroke-width="7"'),
    `<ellipse cx="${x}" cy="${board + 104}" rx="48" ry="11" fill="none" stroke="#d2542f" stroke-width="8"/>`,
  );
  // Nine cords spread from -46 to 46, just inside the rim's 48. By the lower end they span about
  // 48 in all, and the + 6 and - 4 give the net a slight sway.
  for (let cord = 0; cord <= 8; cord++) {
    const at = -46 + cord * 11.5;
    sheet.draw(
      line(
        [
          { x: x + at, y: board + 106 },
          { x: x + at * 0.62 + 6, y: board + 142 },
          { x: x + at * 0.52 - 4, y: board + 176 },
        ],
        '#f8f6ee',
        3,
        'opacity="0.9"',
      ),
    );
  }
  sheet.draw(
    `<path d="M${x - 320} ${foot + 6} Q${x} ${foot + 150} ${x + 320} ${foot + 6}" fill="none" stroke="#f6efe0" stroke-width="9" opacity="0.8"/>`,
    rectangle(left, foot + 4, width, 6, '#f6efe0', 'opacity="0.8"'),
  );
  // One patch for each window, pushed to the right and widening from 0.7 to 0.9 of a step as it
  // nears us.
  const slants: Point[][] = [];
  for (let pane = 0; pane < panes; pane++) {
    const at = left + step * pane + 130;
    slants.push([
      { x: at, y: foot + 30 },
      { x: at + step * 0.7, y: foot + 30 },
      { x: at + step * 1.1 + 60, y: height },
      { x: at + step * 0.2 + 60, y: height },
    ]);
  }
  sunlight(sheet, slants, '#fff2cc', 0.6, 7);
  const rows = 5;
  for (let row = 0; row < rows; row++) {
    // Runs from 0 at the back to 1 at the front, so there must be at least two rows or this
    // divides by zero. Scale goes from 0.42 to 1.34, and the front row stands 50 below the sheet's
    // foot, which leaves its legs partly cut off.
    const share = row / (rows - 1);
    const scale = 0.42 + share ** 1.3 * 0.92;
    const y = foot + 90 + share ** 1.5 * (height - foot - 40);
    const gap = 132 * scale;
    // Enough to pass the edge on each side: with a width of 1600 the front gap is about 177, so
    // 800 / 177 rounds up to 5, and one more makes 6.
    const seats = Math.ceil(width / 2 / gap) + 1;
    for (let seat = 0; seat < seats; seat++) {
      // Mirroring about x = 0 leaves the aisle; the 70 * scale + 36 holds the first chairs off the
      // middle line.
      for (const side of [-1, 1])
        sheet.draw(foldingChair(side * (70 * scale + 36 + gap * (seat + 0.5)), y, scale));
    }
  }
  corners(sheet, 0.42);
  grain(sheet);
};

function foldingChair(x: number, y: number, s: number): string {
  // Drawn with its feet at y = 0, so scaling keeps it on the floor at the given point. The shadow
  // comes first and the light edge of the back last.
  return group(
    `transform="translate(${x} ${y}) scale(${s})"`,
    `<ellipse cx="14" cy="2" rx="70" ry="12" fill="#2b1710" opacity="0.35"/>`,
    line(
      [
        { x: -46, y: 0 },
        { x: -40, y: -168 },
      ],
      '#39424a',
      8,
    ),
    line(
      [
        { x: 46, y: 0 },
        { x: 40, y: -168 },
      ],
      '#39424a',
      8,
    ),
    line(
      [
        { x: -38, y: -4 },
        { x: 40, y: -84 },
      ],
      '#2c333a',
      6,
    ),
    line(
      [
        { x: 38, y: -4 },
        { x: -40, y: -84 },
      ],
      '#2c333a',
      6,
    ),
    path('M-47 -84 H47 L42 -70 H-42Z', '#2f5a66'),
    path('M-44 -172 Q0 -184 44 -172 L42 -118 Q0 -126 -42 -118Z', '#3f7480'),
    path('M-44 -172 Q0 -184 44 -172 L43.5 -164 Q0 -175 -43.5 -164Z', '#9fc4c6'),
  );
}
