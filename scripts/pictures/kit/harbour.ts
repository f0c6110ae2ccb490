// Drawing helpers for harbor scenes: boats, wharves and the ferry.

import { mix } from '@/server/chance';
import { group, line, path, rectangle } from './sheet';

/** A lobster boat: high bow, low stern, wheelhouse forward. `size` is its length, `way` where it points. */
export function lobsterBoat(
  x: number,
  y: number,
  size: number,
  way: 1 | -1,
  hull: string,
  house = '#f1ebdd',
  glass = '#27374c',
): string {
  // The boat is drawn about 100 units long with its bow at x = 54. A `way` of -1 mirrors only the
  // x axis, so the boat turns round but stays upright. At size 200 the bow lies 108 from x.
  const s = size / 100;
  return group(
    `transform="translate(${x} ${y}) scale(${s * way} ${s})"`,
    path('M-50 -9 L-48 3 Q-20 7 22 6 Q42 3 54 -22 Q30 -12 8 -10 Q-20 -8 -50 -9Z', hull),
    path(
      'M-49 -5 Q-20 -4 10 -6 Q32 -8 52 -18 L54 -22 Q30 -12 8 -10 Q-20 -8 -50 -9Z',
      '#fff',
      'opacity="0.75"',
    ),
    path('M-50 -1 L-48 3 Q-20 7 22 6 Q36 4 44 -4 Q20 2 -50 -1Z', '#7a2a20'),
    path('M-14 -9 V-30 H16 L24 -13 L20 -11Z', house),
    path('M-18 -30 H20 L18 -34 H-18Z', mix(hull, '#1b2534', 0.5)),
    rectangle(-10, -27, 7, 8, glass),
    rectangle(0, -27, 7, 8, glass),
    path('M10 -27 H15 L19 -18 H10Z', glass),
    line(
      [
        { x: -6, y: -34 },
        { x: -6, y: -66 },
      ],
      '#2b2f36',
      1.3,
    ),
    line(
      [
        { x: -6, y: -62 },
        { x: -44, y: -10 },
      ],
      '#2b2f36',
      0.6,
    ),
    line(
      [
        { x: -6, y: -62 },
        { x: 50, y: -20 },
      ],
      '#2b2f36',
      0.6,
    ),
    line(
      [
        { x: -6, y: -52 },
        { x: -34, y: -38 },
      ],
      '#2b2f36',
      1.2,
    ),
    line(
      [
        { x: 8, y: -34 },
        { x: 8, y: -48 },
      ],
      '#2b2f36',
      0.8,
    ),
  );
}

/** A wharf on piles, running in from one side of the sheet. */
export function wharf(
  from: number,
  to: number,
  y: number,
  thick: number,
  water: number,
  colour: string,
  lit: string,
): string {
  const piles: string[] = [];
  // Min and max let the wharf run in either direction. From 400 to 0 with a thickness of 20, piles
  // stand at 20, 84, 148, 212, 276 and 340. The thickness must be above zero, or x would never
  // advance.
  for (let x = Math.min(from, to) + thick; x < Math.max(from, to); x += thick * 3.2) {
    // `water` has to lie below y, since their difference is the height of the pile. The narrow
    // second strip lights its left edge.
    piles.push(
      rectangle(x, y, thick * 0.62, water - y, mix(colour, '#0d1420', 0.35)),
      rectangle(x, y, thick * 0.18, water - y, lit, 'opacity="0.45"'),
    );
  }
  // The deck comes after the piles and hides their tops: it reaches from 0.6 of its thickness
  // above y to 0.4 below.
  return (
    piles.join('') +
    rectangle(Math.min(from, to), y - thick * 0.6, Math.abs(to - from), thick, colour) +
    rectangle(Math.min(from, to), y - thick * 0.6, Math.abs(to - from), thick * 0.28, lit)
  );
}

/** The Sheep Island ferry, coming in with its bow to the left. */
export function ferry(x: number, y: number, size: number): string {
  const s = size / 100;
  // Works in the ferry's own units, and its y hides the outer one. Only whole steps count: 73
  // units at 4.1 give 17 windows, of which those at index 2, 7 and 12 are lit. Each pane fills
  // 0.66 of its step and leaves the rest as wall.
  const windows = (from: number, to: number, y: number, step: number, tall: number) => {
    const count = Math.floor((to - from) / step);
    return Array.from({ length: count }, (_, index) =>
      rectangle(from + index * step, y, step * 0.66, tall, index % 5 === 2 ? '#ffd789' : '#33435c'),
    );
  };
  // Built from the hull upwards, with every row of windows after the wall it sits in.
  return group(
    `transform="translate(${x} ${y}) scale(${s})"`,
    path('M-56 -13 Q-52 -3 -46 2 H47 L51 -11 H-20Z', '#27405c'),
    path('M-49.5 -2 L-46 2 H47 L48.5 -2Z', '#8f3a2b'),
    path('M-56 -13 L-20 -11 H51 V-13 H-18 L-57 -15.5Z', '#f6eee0'),
    path('M-38 -12 L-34 -20 H44 V-12Z', '#f1e8da'),
    ...windows(-31, 42, -18, 4.1, 3),
    rectangle(-35, -20.8, 81, 1.2, '#d6c8b4'),
    path('M-26 -21 L-23 -28 H22 V-21Z', '#efe5d5'),
    ...windows(-21, 20, -26, 3.6, 2.6),
    rectangle(-25, -28.8, 50, 1.1, '#d6c8b4'),
    path('M-21 -29 L-19 -35 H-5 V-29Z', '#f6eee0'),
    rectangle(-18.6, -33.6, 12.6, 2.5, '#2c3a50'),
    path('M7 -29 L8 -39 H15 L17 -29Z', '#c04a2e'),
    rectangle(7.8, -39.4, 7.6, 2.6, '#2a3346'),
    line(
      [
        { x: -11, y: -35 },
        { x: -11, y: -49 },
      ],
      '#39445a',
      0.7,
    ),
    line(
      [
        { x: -14, y: -44 },
        { x: -8, y: -44 },
      ],
      '#39445a',
      0.5,
    ),
    line(
      [
        { x: -11, y: -48 },
        { x: -52, y: -15 },
      ],
      '#39445a',
      0.25,
    ),
    line(
      [
        { x: 46, y: -13 },
        { x: 46, y: -24 },
      ],
      '#39445a',
      0.5,
    ),
  );
}

/** Lobster traps: slatted, round on top, piled up. */
export function traps(x: number, y: number, size: number, snow = false): string {
  const trap = (left: number, foot: number) => {
    const tall = size * 0.52;
    // The curve starts at 0.5 of `tall` and its control lies at 1.4, so the arch tops out midway
    // at 0.95. With size 100, `tall` is 52 and the top is about 49 above the foot.
    const arch = `M${left} ${foot} V${foot - tall * 0.5} Q${left + size / 2} ${foot - tall * 1.4} ${left + size} ${foot - tall * 0.5} V${foot}Z`;
    // The height follows the same curve as the arch, so each slat ends exactly on it: at 0.2 that
    // is 0.788 of `tall`. A change to the arch's 0.5 or 1.4 has to be repeated here.
    const slats = [0.2, 0.4, 0.6, 0.8].map(at =>
      line(
        [
          { x: left + size * at, y: foot },
          { x: left + size * at, y: foot - tall * (0.5 + 0.9 * at * (1 - at) * 2) },
        ],
        '#8d7a66',
        size * 0.04,
      ),
    );
    // The snow is a crescent between two curves, peaking at 1.025 and 0.81 of `tall`, and hangs
    // over each side by 4.
    return (
      path(arch, '#2e2b2d', `stroke="#8d7a66" stroke-width="${size * 0.05}"`) +
      slats.join('') +
      line(
        [
          { x: left, y: foot - tall * 0.42 },
          { x: left + size, y: foot - tall * 0.42 },
        ],
        '#8d7a66',
        size * 0.04,
      ) +
      (snow
        ? path(
            `M${left - 4} ${foot - tall * 0.5} Q${left + size / 2} ${foot - tall * 1.55} ${left + size + 4} ${foot - tall * 0.5} Q${left + size / 2} ${foot - tall * 1.12} ${left - 4} ${foot - tall * 0.5}Z`,
            '#f2f6f8',
          )
        : '')
    );
  };
  const step = size * 1.1;
  // The upper trap's foot is half a size up, just above the lower arches at 0.494. Together the
  // three span 2.1 sizes from x.
  return trap(x + step * 0.55, y - size * 0.5) + trap(x, y) + trap(x + step, y);
}
