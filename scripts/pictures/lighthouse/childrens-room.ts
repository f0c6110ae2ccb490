/*
 * Paints a children's room with a string of paper fish across the wall and a small boat full of
 * cushions on a rug. The wall, its panelling and the patches of sun come first, then the fish with
 * their shadows, the floor, the rug, the boat and the books. A curve function sets both the string
 * and the points the fish hang from, so they stay joined. The boat and the books take their places
 * from the rug.
 */
import { contact, corners, grain, standing, sunlight } from '@/scripts/pictures/kit/light';
import { boards, floor, plaster } from '@/scripts/pictures/kit/room';
import {
  circle,
  type Drawing,
  group,
  line,
  type Point,
  path,
  rectangle,
  shape,
} from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, right, width, height } = sheet;
  const foot = height * 0.67;
  plaster(sheet, { x: left, y: 0, width, height: foot }, '#e6cf9b', { x: left + 60, y: 80 }, '#fffbe8');
  boards(
    sheet,
    { x: left, y: foot - 150, width, height: 150 },
    '#7fa9a6',
    Math.round(width / 64),
    false,
    0.2,
  );
  // Covers the upper edge of the panelling, reaching from 10 above it to 4 below.
  sheet.draw(rectangle(left, foot - 160, width, 14, '#f7f1df'));
  // Four slanted panes of light, two by two. Steps of 170 across and 150 down against panes of 150
  // by 132 leave gaps like the shadow of window bars.
  sunlight(
    sheet,
    [0, 1].flatMap(column =>
      [0, 1].map(row => {
        const x = sheet.between(-300, -560) + column * 170;
        // The second column starts 24 lower, carrying on the slant of the panes, whose right side
        // lies 22 below the left.
        const y = 210 + row * 150 + column * 24;
        return [
          { x, y },
          { x: x + 150, y: y + 22 },
          { x: x + 150, y: y + 154 },
          { x, y: y + 132 },
        ];
      }),
    ),
    '#fffbe4',
    0.8,
    5,
  );
  const random = chance('fish');
  const colours = ['#d4573a', '#2f7f86', '#f3efe0', '#e69a3c', '#3c5672', '#cf7f73'];
  // A parabola that hangs lowest, at 188, where x is 0 and rises to 96 at half the width to either
  // side. It takes the sheet to be centred on x = 0.
  const string = (x: number) => 96 + 92 * (1 - (x / (width / 2)) ** 2);
  const points: Point[] = [];
  // Short straight pieces stand in for the curve, starting before the left edge so that no end of
  // the string shows.
  for (let x = left - 10; x <= right + 10; x += 20) points.push({ x, y: string(x) });
  sheet.draw(line(points, '#8d7a5c', 4));
  const fish: string[] = [];
  const count = Math.round(width / 148);
  for (let index = 0; index < count; index++) {
    // Each fish hangs in the middle of an equal slot: a width of 1480 gives 10 slots of 148, the
    // first fish 74 from the left edge.
    const x = left + (index + 0.5) * (width / count);
    const y = string(x) + 70;
    const colour = colours[index % colours.length]!;
    // The thread runs from the string to 22 above the fish's centre, so it is 48 long wherever the
    // fish hangs. It stays outside the group and thus upright while the fish turns.
    fish.push(
      line(
        [
          { x, y: string(x) },
          { x, y: y - 22 },
        ],
        '#8d7a5c',
        2.5,
      ) +
        group(
          `transform="translate(${x} ${y}) rotate(${random(-13, 13)})"`,
          path('M-58 0 Q-20 -38 24 -10 L52 -28 L46 2 L54 30 L24 12 Q-20 36 -58 0Z', colour),
          path('M-58 0 Q-20 -38 24 -10 L0 0Z', mix(colour, '#ffffff', 0.2)),
          circle(-36, -5, 4.5, '#20242c'),
          ...[-14, 0].map(scale =>
            path(
              `M${scale} -14 q9 14 0 28`,
              'none',
              `stroke="${mix(colour, '#20242c', 0.3)}" stroke-width="3"`,
            ),
          ),
        ),
    );
  }
  standing(sheet, fish.join(''), { x: 0, y: 0 }, 0, 1, 0);
  // The matrix replaces every colour with one dark brown and keeps the opacity, so the blurred
  // result is a plain silhouette of the fish.
  const soft = sheet.filter(
    '<feColorMatrix values="0 0 0 0 0.3  0 0 0 0 0.2  0 0 0 0 0.1  0 0 0 1 0"/><feGaussianBlur stdDeviation="5"/>',
  );
  // The same markup serves twice, first shifted and filtered as the shadow, then as the fish
  // themselves on top.
  sheet.draw(group(`transform="translate(26 22)" opacity="0.3" filter="${soft}"`, ...fish), ...fish);
  floor(sheet, foot, '#c79a66', { x: 0, y: foot - 300 }, 14);
  const rug = { x: sheet.between(0, 40), y: foot + 180 };
  // Rings made of full ellipses, from the largest to the smallest, since each covers the middle of
  // the one before. Another order would hide the smaller ones.
  for (const [share, colour] of [
    [1, '#3c5672'],
    [0.84, '#e9dfc6'],
    [0.7, '#cf5c40'],
    [0.5, '#e9b659'],
    [0.3, '#e9dfc6'],
  ] as const)
    sheet.draw(
      `<ellipse cx="${rug.x}" cy="${rug.y}" rx="${470 * share}" ry="${116 * share}" fill="${colour}"/>`,
    );
  // The dory, with her stern cut open to climb in.
  const x = rug.x;
  const y = rug.y + 10;
  const half = sheet.between(350, 400);
  contact(sheet, x, y + 4, half * 1.8, 40, 0.5);
  const inner = path(
    `M${-half} -210 Q0 -120 ${half} -226 Q${half * 0.7} -60 0 -64 T${-half} -210Z`,
    '#8a5a38',
  );
  // Position along the boat, colour and tilt. The outermost lie 190 from the middle, well within
  // the smallest half length of 350.
  const cushions = [
    [-190, '#d4573a', -12],
    [-70, '#e9b659', 6],
    [66, '#f3efe0', -5],
    [186, '#2f7f86', 12],
  ] as const;
  const pillows = cushions.map(([at, colour, turn]) =>
    group(
      `transform="translate(${at} -166) rotate(${turn})"`,
      path('M-62 -46 Q0 -60 62 -46 Q74 0 62 48 Q0 60 -62 48 Q-74 0 -62 -46Z', colour),
      path('M-50 -38 Q0 -50 50 -38 Q30 -10 -44 -8Z', '#fff', 'opacity="0.2"'),
    ),
  );
  const hull = path(
    `M${-half - 16} -214 Q0 -96 ${half + 20} -232 Q${half * 0.86} -40 ${half * 0.6} 0 H${-half * 0.62} Q${-half * 0.86} -50 ${-half - 16} -214Z`,
    sheet.ramp({ x: -half, y: -200 }, { x: half, y: 0 }, ['#e8a13d', '#d98a2d', '#9a5a20']),
  );
  // Two plank lines that follow the hull: the lower one is also shorter, starting at about 0.81 of
  // the half length instead of 0.91.
  const strakes = [0.3, 0.62].map(share =>
    path(
      `M${-half * (1 - share * 0.3)} ${-206 + share * 200} Q0 ${-92 + share * 92} ${half * (1 - share * 0.28)} ${-222 + share * 214}`,
      'none',
      'stroke="#8a4f1c" stroke-width="4" opacity="0.7"',
    ),
  );
  const rail = path(
    `M${-half - 22} -222 Q0 -104 ${half + 26} -240`,
    'none',
    'stroke="#f7efda" stroke-width="17" stroke-linecap="round"',
  );
  // The order puts the cushions inside the boat: they cover the inner side, and the hull then
  // covers their lower parts. The pieces use coordinates around the boat's own origin, which this
  // group moves onto the rug.
  sheet.draw(group(`transform="translate(${x} ${y})"`, inner, ...pillows, hull, ...strakes, rail));
  // Books lying about, a basket with more of them.
  for (const [at, down, colour, turn] of [
    [-half - 40, 66, '#2f7f86', -8],
    [half + 10, 74, '#cf5c40', 10],
  ] as const) {
    // Cover, page edges and a small fish emblem share one origin, so the book turns as a whole.
    sheet.draw(
      group(
        `transform="translate(${x + at} ${rug.y + down}) rotate(${turn})"`,
        shape(
          [
            { x: -60, y: -14 },
            { x: 56, y: -14 },
            { x: 72, y: 20 },
            { x: -72, y: 20 },
          ],
          colour,
        ),
        shape(
          [
            { x: -72, y: 20 },
            { x: 72, y: 20 },
            { x: 72, y: 30 },
            { x: -72, y: 30 },
          ],
          '#f7f1df',
        ),
        path('M-20 0 q20 -14 36 0 l14 -8 v16 l-14 -8 q-16 12 -36 0Z', '#f7f1df'),
      ),
    );
  }
  corners(sheet, 0.3, '#2a1a20');
  grain(sheet);
};
