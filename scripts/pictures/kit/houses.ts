// Houses, churches, a lighthouse: each with a side in the light and a side in the shade.

import { type Chance, chance, mix } from '@/server/chance';
import { circle, line, path, rectangle, type Sheet, shape } from './sheet';

/**
 * Measured from the lower left corner of the gable. `width` covers gable and long side together,
 * while the chimney rises above `height` by another 0.13 of it.
 */
interface House {
  x: number;
  /** Where it stands */
  y: number;
  width: number;
  height: number;
  wall: string;
  roof: string;
  /** Its windows' colour; warm when somebody is at home */
  window: string;
  /** From which side the light comes: -1 left, 1 right */
  side: number;
}

/** A timber house seen over its corner: gable in front, long side behind. */
export function house({ x, y, width, height, wall, roof, window, side }: House): string {
  // A width of 100 splits into a gable of 44 and a long side of 56.
  const gable = width * 0.44;
  const depth = width - gable;
  const eaves = y - height * 0.6;
  const peak = y - height;
  const lit = mix(wall, '#fff4dc', 0.18);
  const shaded = mix(wall, '#1c2a44', 0.34);
  // Gable and long side always get opposite shades. With the light from the left, the gable is the
  // bright one.
  const front = side < 0 ? lit : shaded;
  const flank = side < 0 ? shaded : lit;
  const pane = width * 0.07;
  // The roof follows the walls and overlaps their upper edges, and the dark line then marks the
  // near slope of the gable.
  const parts = [
    rectangle(x + gable, eaves, depth, y - eaves, flank),
    shape(
      [
        { x, y },
        { x, y: eaves },
        { x: x + gable / 2, y: peak },
        { x: x + gable, y: eaves },
        { x: x + gable, y },
      ],
      front,
    ),
    shape(
      [
        { x: x + gable / 2, y: peak },
        { x: x + gable / 2 + depth, y: peak },
        { x: x + width + 3, y: eaves + 2 },
        { x: x + gable + 1, y: eaves + 2 },
      ],
      roof,
    ),
    line(
      [
        { x: x - 3, y: eaves + 3 },
        { x: x + gable / 2, y: peak },
      ],
      mix(roof, '#000000', 0.2),
      Math.max(1.5, width * 0.02),
    ),
  ];
  // Two storeys, as shares of the wall below the eaves. For a house of 100 by 100 the wall is 60
  // high, and the windows start 17.5 and 41.5 below the eaves.
  for (const storey of [0.42, 0.82]) {
    const level = eaves + (y - eaves) * storey - pane * 1.1;
    for (const column of [0.2, 0.62])
      parts.push(rectangle(x + gable * column, level, pane, pane * 1.5, window));
    for (const column of [0.16, 0.44, 0.72])
      parts.push(rectangle(x + gable + depth * column, level, pane, pane * 1.5, window, 'opacity="0.9"'));
  }
  // Comes last, as the chimney straddles the ridge: 0.13 of the height above it and 0.07 below.
  parts.push(
    rectangle(
      x + gable / 2 + depth * 0.6,
      peak - height * 0.13,
      width * 0.06,
      height * 0.2,
      mix(roof, '#7a3b2a', 0.5),
    ),
  );
  return parts.join('');
}

/**
 * `from` and `to` bound the left edges of the houses, so the last one may reach past `to`.
 */
interface Row {
  from: number;
  to: number;
  size: number;
  walls: string[];
  roofs: string[];
  windows: string[];
  side: number;
}

/** A row of houses, standing on an outline. */
export function row(
  random: Chance,
  ground: (x: number) => number,
  { from, to, size, walls, roofs, windows, side }: Row,
): string {
  const houses: string[] = [];
  // The list must not be empty, and the index relies on random staying below its upper bound.
  const pick = (all: string[]) => all[Math.floor(random(0, all.length))]!;
  for (let x = from; x < to; ) {
    const width = size * random(0.8, 1.25);
    const height = size * random(0.8, 1.15);
    // Takes the ground under the middle of the house and sinks it by 4, which helps hide a gap on
    // a slope.
    houses.push(
      house({
        x,
        y: ground(x + width / 2) + 4,
        width,
        height,
        wall: pick(walls),
        roof: pick(roofs),
        window: pick(windows),
        side,
      }),
    );
    // The next house starts between 0.86 and 1.12 widths on, so it may cover up to 14% of this one
    // or leave a small gap.
    x += width * random(0.86, 1.12);
  }
  return houses.join('');
}

/** The white timber church with its tower. `size` is the height to the tip. */
export function church(
  sheet: Sheet,
  x: number,
  y: number,
  size: number,
  side: number,
  window: string,
  wall = '#f3eee2',
  roof = '#3a4452',
): string {
  // X is the middle of the tower and y its foot; the nave runs to the right from there. At size
  // 400 the nave is 248 long, the tower 80 wide, and eaves, ridge and tower top lie 108, 188 and
  // 248 above y.
  const lit = wall;
  const shaded = mix(wall, '#33476a', 0.36);
  const nave = size * 0.62;
  const tower = size * 0.2;
  const eaves = y - size * 0.27;
  const ridge = y - size * 0.47;
  const top = y - size * 0.62;
  const body = side < 0 ? shaded : lit;
  // The ramp spans the tower's full width, and the narrower belfry reuses it, so it shows just the
  // middle of the shading.
  const wallFill = sheet.ramp(
    { x: x - tower / 2, y: 0 },
    { x: x + tower / 2, y: 0 },
    side < 0 ? [lit, shaded] : [shaded, lit],
  );
  const parts = [
    rectangle(x, eaves, nave, y - eaves, body),
    shape(
      [
        { x: x - 2, y: ridge },
        { x: x + nave - size * 0.05, y: ridge },
        { x: x + nave + size * 0.02, y: eaves + 3 },
        { x, y: eaves + 3 },
      ],
      roof,
    ),
  ];
  // At size 400 the first window begins 18 past the tower wall, each is 16.8 wide and they follow
  // every 46. The arc's radius is half the width, which makes the top a half circle.
  for (let bay = 0; bay < 4; bay++) {
    const left = x + tower / 2 + size * 0.045 + bay * size * 0.115;
    const wide = size * 0.042;
    parts.push(
      path(
        `M${left} ${y - size * 0.05} V${y - size * 0.18} a${wide / 2} ${wide / 2} 0 0 1 ${wide} 0 V${y - size * 0.05}Z`,
        window,
      ),
    );
  }
  // The tower covers the left end of the nave, so it has to follow it. The spire is drawn whole in
  // the roof colour, then its half towards the light is painted over in a paler tone; this needs
  // `side` to be exactly -1 or 1.
  parts.push(
    rectangle(x - tower / 2, top, tower, y - top, wallFill),
    rectangle(x - tower * 0.58, top - size * 0.012, tower * 1.16, size * 0.02, lit),
    rectangle(x - tower * 0.34, top - size * 0.11, tower * 0.68, size * 0.1, wallFill),
    path(
      `M${x - tower * 0.12} ${top - size * 0.012} V${top - size * 0.07} a${tower * 0.12} ${tower * 0.12} 0 0 1 ${tower * 0.24} 0 V${top - size * 0.012}Z`,
      window,
    ),
    shape(
      [
        { x: x - tower * 0.44, y: top - size * 0.11 },
        { x, y: y - size },
        { x: x + tower * 0.44, y: top - size * 0.11 },
      ],
      roof,
    ),
    shape(
      [
        { x, y: top - size * 0.11 },
        { x, y: y - size },
        { x: x + tower * 0.44 * side, y: top - size * 0.11 },
      ],
      mix(roof, '#ffe9c4', 0.25),
    ),
    path(
      `M${x - tower * 0.15} ${y} V${y - size * 0.13} a${tower * 0.15} ${tower * 0.15} 0 0 1 ${tower * 0.3} 0 V${y}Z`,
      '#7c2f25',
    ),
    path(
      `M${x - tower * 0.1} ${y - size * 0.26} V${y - size * 0.36} a${tower * 0.1} ${tower * 0.1} 0 0 1 ${tower * 0.2} 0 V${y - size * 0.26}Z`,
      window,
    ),
  );
  return parts.join('');
}

/** Merrin Light: white, one red band, its lamp room dark or burning. */
export function lighthouse(
  sheet: Sheet,
  x: number,
  y: number,
  height: number,
  side: number,
  lamp: string,
  wall = '#f2ecdf',
): string {
  // Base and neck are half widths, measured from the middle line at x.
  const base = height * 0.13;
  const neck = height * 0.082;
  const gallery = y - height * 0.78;
  const shaded = mix(wall, '#2b3e63', 0.55);
  // Three tones across the full base make the flat tower look round, with the order reversed when
  // the light comes from the right. The red band gets the same ramp, so its shading lines up with
  // the wall.
  const round = (colour: string) =>
    sheet.ramp(
      { x: x - base, y: 0 },
      { x: x + base, y: 0 },
      side < 0
        ? [colour, mix(colour, shaded, 0.35), mix(colour, '#22304f', 0.62)]
        : [mix(colour, '#22304f', 0.62), mix(colour, shaded, 0.35), colour],
    );
  const at = (share: number) => base + (neck - base) * share;
  // Cuts a slice out of the tapering tower, with shares running from 0 at the foot to 1 at the
  // gallery. At height 500 the red band from 0.56 to 0.78 lies 218 to 304 above y, and its lower
  // half width is 65 - 24 * 0.56, about 51.6.
  const band = (from: number, to: number, fill: string) => {
    const low = y - (y - gallery) * from;
    const high = y - (y - gallery) * to;
    return shape(
      [
        { x: x - at(from), y: low },
        { x: x - at(to), y: high },
        { x: x + at(to), y: high },
        { x: x + at(from), y: low },
      ],
      fill,
    );
  };
  const room = height * 0.055;
  // Order is depth: the wall, the red band over it, then windows, gallery and rail, and the lamp
  // before the bars that cross it. The ball on the roof ends at about 0.97 of the height.
  return [
    band(0, 1, round(wall)),
    band(0.56, 0.78, round('#b8402b')),
    ...[0.2, 0.46, 0.86].map(level =>
      rectangle(
        x - height * 0.012,
        y - (y - gallery) * level - height * 0.03,
        height * 0.024,
        height * 0.045,
        '#24304a',
      ),
    ),
    rectangle(x - neck * 1.5, gallery - height * 0.012, neck * 3, height * 0.022, '#26303f'),
    ...[-1.4, -0.7, 0, 0.7, 1.4].map(post =>
      rectangle(x + neck * post - 1.2, gallery - height * 0.05, 2.4, height * 0.045, '#26303f'),
    ),
    rectangle(x - neck * 1.45, gallery - height * 0.052, neck * 2.9, 2.6, '#26303f'),
    rectangle(x - room, gallery - height * 0.115, room * 2, height * 0.105, lamp),
    ...[-1, -0.33, 0.33, 1].map(post =>
      rectangle(x + room * post - 1.5, gallery - height * 0.115, 3, height * 0.105, '#26303f'),
    ),
    path(
      `M${x - room * 1.35} ${gallery - height * 0.113} Q${x} ${gallery - height * 0.235} ${x + room * 1.35} ${gallery - height * 0.113}Z`,
      '#8e3324',
    ),
    circle(x, gallery - height * 0.183, height * 0.011, '#26303f'),
  ].join('');
}

/**
 * Here `from` and `to` are the least and greatest height of a tower, not positions; the row itself
 * fills the whole width of the sheet.
 */
interface Skyline {
  from: number;
  to: number;
  colours: string[];
  /** What the sun does to the side that it meets */
  lit: string;
  /** The colours of the windows that are lit, and how many are */
  windows: string[];
  share: number;
}

/** A city's towers side by side. */
export function skyline(
  sheet: Sheet,
  seed: string,
  foot: number,
  { from, to, colours, lit, windows, share }: Skyline,
): void {
  const random = chance(seed);
  const pick = (all: string[]) => all[Math.floor(random(0, all.length))]!;
  // Starts 30 outside the left edge and runs until a tower begins past the right one, so neither
  // side shows a gap at the border.
  for (let x = sheet.left - 30; x < sheet.right; ) {
    const width = random(52, 120);
    const height = random(from, to);
    const colour = pick(colours);
    // The strip on the left 36% is the sunlit side, whatever the light of the scene.
    sheet.draw(
      rectangle(x, foot - height, width, height, colour),
      rectangle(x, foot - height, width * 0.36, height, mix(colour, lit, 0.32)),
    );
    if (random() < 0.3) sheet.draw(rectangle(x + width * 0.4, foot - height - 40, 5, 40, colour));
    for (let y = foot - height + 14; y < foot - 12; y += 17) {
      // Columns stop 9 short of the right edge: a tower 60 wide gets windows at 8, 21, 34 and 47.
      for (let at = 8; at < width - 9; at += 13) {
        // Only a lit window draws a second random number for its colour. A different `share`
        // therefore also changes the towers that follow, even with the same seed.
        if (random() < share) sheet.draw(rectangle(x + at, y, 6, 9, pick(windows), 'opacity="0.8"'));
      }
    }
    x += width * random(0.9, 1.15);
  }
}
