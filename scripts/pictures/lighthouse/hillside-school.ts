/*
 * Paints a brick school behind its yard, with a chalked court and a bicycle in front. Ground level
 * fixes the school, and the work goes from the sky and rear trees forward to the yard and, on
 * sheets with sides, a near maple. Larger pieces are gathered as markup first and then placed
 * through inLight, all under the same light. That light stands at the far left, so the painted
 * shadows fall to the right.
 */
import { clouds, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { corners, grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { bricks } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const ground = sheet.height * 0.76;
  const light: Light = {
    sky: ['#5f9cc4', '#9cc4d2', '#dbe7dc', '#f5efd8'],
    air: '#d5e2dc',
    sun: '#fff5d4',
    from: { x: sheet.left + 20, y: 160 },
  };
  sky(sheet, light, ground);
  clouds(sheet, ground, '#ffffff', 0.58, 63, 0.9);
  // Shared by the rear trees and the near maple, so both belong to the same season.
  const green = { colour: '#476a48', lit: '#b9cb74', side: -1, kind: leafTree };
  const back = sheet.collect(() =>
    wood(sheet, 'yard trees', () => ground - 20, {
      from: sheet.left,
      to: sheet.right,
      trees: 16,
      height: 430,
      ...green,
    }),
  );
  inLight(sheet, back, '#fbfbe8', light, 0.32, 3);
  const width = sheet.between(840, 1240);
  const x = -width / 2 + sheet.between(30, 60);
  const top = ground - 390;
  // The whole front is gathered as one piece, so it is lit as one. Inside, the porch must follow
  // the main wall, and the windows and door must follow the bricks.
  const wall = sheet.collect(() => {
    bricks(sheet, { x, y: top, width, height: ground - top }, '#a9573f', 34);
    const middle = x + width / 2;
    const porch = 240;
    bricks(
      sheet,
      { x: middle - porch / 2, y: top - 60, width: porch, height: ground - top + 60 },
      '#b5614a',
      34,
    );
    sheet.draw(
      rectangle(x - 14, top - 16, width + 28, 22, '#e9dfcb'),
      rectangle(x, (top + ground) / 2 - 6, width, 12, '#dccfb8'),
      shape(
        [
          { x: middle - porch / 2 - 20, y: top - 58 },
          { x: middle, y: top - 150 },
          { x: middle + porch / 2 + 20, y: top - 58 },
        ],
        '#e9dfcb',
      ),
      circle(middle, top - 94, 25, '#f8f3e4', 'stroke="#5d4a40" stroke-width="5"'),
      line(
        [
          { x: middle, y: top - 94 },
          { x: middle, y: top - 110 },
        ],
        '#3a302c',
        4,
      ),
      line(
        [
          { x: middle, y: top - 94 },
          { x: middle + 11, y: top - 88 },
        ],
        '#3a302c',
        4,
      ),
      // Bell cote
      rectangle(middle - 44, top - 262, 12, 122, '#f4eede'),
      rectangle(middle + 32, top - 262, 12, 122, '#d5ccba'),
      path(`M${middle - 22} ${top - 178} q2 -52 22 -54 q20 2 22 54Z`, '#b58a3c'),
      circle(middle, top - 174, 6, '#5f4520'),
      shape(
        [
          { x: middle - 64, y: top - 256 },
          { x: middle, y: top - 320 },
          { x: middle + 64, y: top - 256 },
        ],
        '#4c5a66',
      ),
    );
    // One ramp over the full height of the wall, so the upper windows take its paler part and the
    // lower ones its darker part.
    const glass = sheet.down(top, ground, ['#b5d0d8', '#587487']);
    const columns = sheet.hasSides ? 4 : 2;
    const free = (width - porch) / 2;
    for (const start of [x, middle + porch / 2]) {
      for (let column = 0; column < columns; column++) {
        // Windows are centred in equal steps either side of the porch. At a width of 1240 with
        // four columns, free is 500 and the step 125, leaving 16.5 beside each 92 pane. A step
        // under 120 would make neighbouring sills overlap.
        const step = free / columns;
        const left = start + step * column + (step - 92) / 2;
        // These offsets fit the fixed wall height of 390: the upper sill ends at top + 182, the
        // stone band runs from 189 to 201, and the lower frame starts at 218.
        for (const y of [top + 40, top + 226]) {
          sheet.draw(
            rectangle(left - 8, y - 8, 108, 142, '#f4efe2'),
            rectangle(left, y, 92, 122, glass),
            rectangle(left + 43, y, 6, 122, '#f4efe2'),
            rectangle(left, y + 56, 92, 6, '#f4efe2'),
            rectangle(left - 14, y + 132, 120, 10, '#cfc4b0'),
          );
        }
      }
    }
    sheet.draw(
      rectangle(middle - 72, ground - 194, 144, 194, '#f4efe2'),
      rectangle(middle - 58, ground - 180, 55, 180, '#2f6270'),
      rectangle(middle + 3, ground - 180, 55, 180, '#28545f'),
      rectangle(middle - 46, ground - 160, 31, 66, '#bfd6da'),
      rectangle(middle + 15, ground - 160, 31, 66, '#a4c0c6'),
      rectangle(middle - 100, ground - 12, 200, 16, '#d8cfbd'),
    );
  });
  inLight(sheet, wall, '#fffaec', light, 0.03, 2);
  // Laid after the wall to cover its lower edge, and before the shadow, which would vanish beneath
  // it.
  land(sheet, () => ground + 2, { colour: '#b9a98a', light, distance: 0.05, relief: 0.5 });
  // The blur is wider across than down, which suits a shadow lying on flat ground.
  const soft = sheet.filter('<feGaussianBlur stdDeviation="10 4"/>');
  sheet.draw(
    group(
      `filter="${soft}" opacity="0.32"`,
      shape(
        [
          { x, y: ground },
          { x: x + width, y: ground },
          { x: x + width + 150, y: ground + 70 },
          { x: x + 140, y: ground + 70 },
        ],
        '#1f2a40',
      ),
    ),
  );
  const chalk = sheet.height - 96;
  // Six boxes 92 apart and 86 wide, each leaning left towards us so that they seem to lie on the
  // ground.
  const court = [0, 1, 2, 3, 4, 5].map(at => {
    const left = sheet.between(-370, -700) + at * 92;
    return shape(
      [
        { x: left, y: chalk },
        { x: left + 86, y: chalk },
        { x: left + 74, y: chalk + 44 },
        { x: left - 14, y: chalk + 44 },
      ],
      'none',
      'stroke="#fbf6e8" stroke-width="6"',
    );
  });
  inLight(sheet, court.join(''), '#fffaec', light, 0, 4);
  const bike = { x: sheet.between(250, 470), y: sheet.height - 150 };
  // Built twice from one place and size, once for the shadow and once for the bicycle, so the two
  // stay matched.
  const frame = (colour: string) => bicycle(bike.x, bike.y, 1.15, colour);
  // The matrix turns every colour into one dark blue and keeps only the transparency. The black
  // passed to frame() would not be enough, since wheels, saddle and basket have their own colours.
  const shadow = sheet.filter(
    '<feColorMatrix values="0 0 0 0 0.1  0 0 0 0 0.12  0 0 0 0 0.2  0 0 0 1 0"/><feGaussianBlur stdDeviation="3"/>',
  );
  // Where the tyres touch the ground: radius 62 plus half the stroke of 8 is 66, and 66 * 1.15 is
  // about 76. A change of size or wheel has to be carried over here.
  const foot = bike.y + 76;
  // The matrix lays the bicycle over while holding its foot still: at y = foot the point stays
  // put, and a point 200 higher lands 180 to the right and only 68 up. The bicycle is drawn
  // afterwards, over its shadow.
  sheet.draw(
    group(
      `filter="${shadow}" opacity="0.4" transform="matrix(1 0 -0.9 0.34 ${foot * 0.9} ${foot * 0.66})"`,
      frame('#000'),
    ),
  );
  inLight(sheet, frame('#2f7f86'), '#fffaec', light, 0, 1);
  const near = sheet.collect(() =>
    wood(sheet, 'yard maple', () => sheet.height - 40, {
      from: sheet.left + 20,
      to: sheet.left + 30,
      trees: 1,
      height: 860,
      ...green,
    }),
  );
  // The maple is gathered for any sheet but placed only where there are sides to hold it.
  if (sheet.hasSides) inLight(sheet, near, '#fbfbe8', light, 0.02, 3);
  corners(sheet, 0.22, '#1a2a3a');
  grain(sheet);
};

/** A bicycle on its stand; x is its middle, y the height of its hubs. */
function bicycle(x: number, y: number, size: number, colour: string): string {
  // Each bar crosses the whole wheel, so nine of them at steps of 20 degrees make eighteen spokes.
  // A tenth would fall on the first.
  const spokes = (at: number) =>
    Array.from({ length: 9 }, (_, index) =>
      group(`transform="rotate(${index * 20} ${at} 0)"`, rectangle(at - 60, -0.6, 120, 1.2, '#7d858c')),
    );
  const wheel = (at: number) =>
    circle(at, 0, 62, 'none', 'stroke="#23262c" stroke-width="8"') +
    circle(at, 0, 56, 'none', 'stroke="#c9cdd0" stroke-width="3"') +
    spokes(at).join('');
  // Hubs lie on y = 0 at 98 either side of the middle, and the scale acts on line widths too. The
  // wheels come first so that the frame crosses in front of them.
  return group(
    `transform="translate(${x} ${y}) scale(${size})"`,
    wheel(-98),
    wheel(98),
    line(
      [
        { x: -98, y: 0 },
        { x: -48, y: -84 },
        { x: 62, y: -92 },
        { x: -2, y: 6 },
        { x: -98, y: 0 },
      ],
      colour,
      9,
      'stroke-linejoin="round"',
    ),
    line(
      [
        { x: -2, y: 6 },
        { x: -56, y: -108 },
      ],
      colour,
      9,
    ),
    line(
      [
        { x: 98, y: 0 },
        { x: 54, y: -124 },
      ],
      colour,
      9,
    ),
    path(
      'M54 -124 q-4 -16 14 -18 q30 0 26 22',
      'none',
      'stroke="#2a2d33" stroke-width="8" stroke-linecap="round"',
    ),
    path('M-92 -116 q30 -14 66 0 q-18 14 -66 0Z', '#5a3524'),
    circle(-2, 6, 17, 'none', 'stroke="#2a2d33" stroke-width="6"'),
    line(
      [
        { x: -2, y: 6 },
        { x: 16, y: 32 },
      ],
      '#2a2d33',
      6,
    ),
    line(
      [
        { x: 2, y: 33 },
        { x: 30, y: 33 },
      ],
      '#2a2d33',
      8,
    ),
    path('M76 -108 h56 l-8 44 h-40Z', '#b98a55'),
  );
}
