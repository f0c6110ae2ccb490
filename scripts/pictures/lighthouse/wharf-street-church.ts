/*
 * Paints a white clapboard church on a street, working from the sky forward, since whatever is
 * drawn later covers what is already there. Nearly all heights hang from `ground`, and the church,
 * its walk and the gap in the fence hang from `x`, the middle of the tower, so moving either moves
 * them together. The helpers `clapboard` and `tallWindow` only return markup; `draw` gathers such
 * strings and hands them on in groups through `inLight`. `clapboard` also needs the sheet, because
 * it defines a clip path there.
 */
import { row } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { corners, grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import {
  circle,
  type Drawing,
  group,
  path,
  rectangle,
  type Sheet,
  shape,
} from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const ground = sheet.height * 0.84;
  const light: Light = {
    sky: ['#3f78a6', '#7fabc4', '#c3d7d6', '#eee3cc'],
    air: '#cfd9d6',
    sun: '#fff2cf',
    from: { x: sheet.left + 60, y: sheet.height * 0.24 },
  };
  sky(sheet, light, ground);
  clouds(sheet, ground, '#ffffff', 0.6, 41, 0.9);
  land(sheet, hills('behind', ground - 120, 30, 400), {
    colour: '#5a7a68',
    light,
    distance: 0.5,
    relief: 0.4,
  });
  wood(sheet, 'behind', () => ground - 90, {
    from: sheet.left,
    to: sheet.right,
    trees: 40,
    height: 190,
    colour: '#3f5f4c',
    lit: '#a8b87a',
    side: -1,
    kind: leafTree,
  });
  // Both rows are collected first instead of being drawn at once, so that one `inLight` call can
  // treat them as a single layer behind the church.
  const neighbours = sheet.collect(() => {
    const homes = {
      walls: ['#b86a50', '#d9b26a', '#6f8f9c', '#dfd3bb'],
      roofs: ['#4c5560', '#6a5148'],
      windows: ['#42566b'],
      side: -1,
    };
    sheet.draw(
      row(chance('neighbours'), () => ground + 6, {
        from: sheet.left - 60,
        to: sheet.left + sheet.between(60, 330),
        size: 240,
        ...homes,
      }),
    );
    sheet.draw(
      row(chance('next door'), () => ground + 6, {
        from: sheet.right - sheet.between(60, 330),
        to: sheet.right,
        size: 230,
        ...homes,
      }),
    );
  });
  inLight(sheet, neighbours, '#fff6e4', light, 0.16, 3);
  // Scales the heights of the church and the width of the tower, but not the length of the nave,
  // which has its own range. At 0.9 the tower is 171 wide and 504 high up to its cornice, the
  // eaves lie at 261 and the ridge at 432, so the tower stands 72 above the roof.
  const size = sheet.between(0.86, 0.92);
  const x = sheet.between(-190, -250);
  const tower = 190 * size;
  const nave = sheet.between(430, 620);
  const top = ground - 560 * size;
  const white = '#f7f3e8';
  const shade = '#aab7cc';
  const eaves = ground - 290 * size;
  const ridge = ground - 480 * size;
  const glass = sheet.down(eaves, ground, ['#6f93ab', '#33475f']);
  // The order of this list is the order of painting. The nave starts at the right edge of the
  // tower's front and goes in first; the tower's side wall is added later and covers the first 36
  // units of it, which makes the tower stand forward.
  const parts: string[] = [
    clapboard(
      [
        { x: x + tower / 2, y: eaves },
        { x: x + nave, y: eaves },
        { x: x + nave, y: ground },
        { x: x + tower / 2, y: ground },
      ],
      sheet,
      shade,
      14,
    ),
    shape(
      [
        { x: x + tower / 2, y: ridge },
        { x: x + nave - 60, y: ridge },
        { x: x + nave + 24, y: eaves + 12 },
        { x: x + tower / 2, y: eaves + 12 },
      ],
      sheet.down(ridge, eaves, ['#5d6873', '#434d59']),
    ),
    rectangle(x + tower / 2, eaves + 10, nave - tower / 2 + 22, 10, '#e8ecef'),
  ];
  const bays = sheet.hasSides ? 4 : 3;
  // The 40 keeps the last window off the far end of the wall. With `size` 0.9, a nave of 430 and
  // three bays, a step is (430 - 85.5 - 40) / 3 = 101.5, which leaves 43.5 between windows 58
  // wide. A longer nave or fewer bays only widens the gaps.
  const step = (nave - tower / 2 - 40) / bays;
  for (let bay = 0; bay < bays; bay++)
    parts.push(tallWindow(x + tower / 2 + 34 + step * bay, ground - 62, 58, 176 * size, glass, '#dfe6ee'));
  // Width of the tower's side wall. Its upper edge drops by 8 over this width and its colour is
  // darker than the nave's, which turns it away from the viewer.
  const side = 36;
  parts.push(
    clapboard(
      [
        { x: x - tower / 2, y: top },
        { x: x + tower / 2, y: top },
        { x: x + tower / 2, y: ground },
        { x: x - tower / 2, y: ground },
      ],
      sheet,
      white,
      14,
    ),
    clapboard(
      [
        { x: x + tower / 2, y: top },
        { x: x + tower / 2 + side, y: top + 8 },
        { x: x + tower / 2 + side, y: ground },
        { x: x + tower / 2, y: ground },
      ],
      sheet,
      mix(shade, '#5c6f90', 0.3),
      14,
    ),
    shape(
      [
        { x: x - tower / 2 - 14, y: top },
        { x: x + tower / 2 + side + 10, y: top },
        { x: x + tower / 2 + side + 4, y: top - 18 },
        { x: x - tower / 2 - 8, y: top - 18 },
      ],
      '#fffaf0',
    ),
  );
  // Half the width of the belfry, as it is measured from the middle to both sides: a tower of 171
  // gives 61.56, so the belfry is about 123 wide.
  const belfry = tower * 0.36;
  // The upper edge of the cornice, 18 above the tower wall. The belfry, its opening, the bell and
  // the spire are measured upwards from here, so a change to the cornice has to be made here too.
  const bell = top - 18;
  // Again from back to front. The spire is two triangles with the same tip and right corner; the
  // darker one starts at the belfry's right edge and so becomes the shaded face. The doors are 50
  // wide with a gap of 4 at `x`, and their panels are 34 wide, which leaves 8 on either side: -44
  // lies 8 inside -52, and 10 lies 8 inside 2.
  parts.push(
    rectangle(x - belfry, bell - 104 * size, belfry * 2, 104 * size, white),
    rectangle(x + belfry, bell - 104 * size, 22, 104 * size, mix(shade, '#5c6f90', 0.3)),
    path(`M${x - 26} ${bell - 10} v${-44 * size} a26 26 0 0 1 52 0 v${44 * size}Z`, '#2b3a50'),
    path(`M${x - 14} ${bell - 22} q0 -34 14 -36 q14 2 14 36Z`, '#b98a3d'),
    shape(
      [
        { x: x - belfry - 12, y: bell - 104 * size },
        { x: x + 6, y: bell - 104 * size - 220 * size },
        { x: x + belfry + 32, y: bell - 104 * size },
      ],
      '#6b7681',
    ),
    shape(
      [
        { x: x + belfry, y: bell - 104 * size },
        { x: x + 6, y: bell - 104 * size - 220 * size },
        { x: x + belfry + 32, y: bell - 104 * size },
      ],
      '#3c4652',
    ),
    tallWindow(x - 30, top + 210 * size, 60, 130 * size, '#4a627b'),
    shape(
      [
        { x: x - 82, y: ground - 196 * size },
        { x, y: ground - 250 * size },
        { x: x + 82, y: ground - 196 * size },
      ],
      '#fffaf0',
    ),
    rectangle(x - 64, ground - 196 * size, 128, 196 * size, '#e9e5da'),
    rectangle(x - 52, ground - 184 * size, 50, 184 * size, '#a33a2a'),
    rectangle(x + 2, ground - 184 * size, 50, 184 * size, '#8c2f22'),
    ...[0.62, 0.3].flatMap(at =>
      [-44, 10].map(left =>
        rectangle(x + left, ground - 184 * size * at - 34, 34, 46, '#6f241a', 'opacity="0.55"'),
      ),
    ),
    circle(x - 8, ground - 84 * size, 4, '#e8c06a'),
    circle(x + 8, ground - 84 * size, 4, '#e8c06a'),
    rectangle(x - 96, ground - 14, 192, 16, '#cfc9bc'),
    rectangle(x - 116, ground, 232, 18, '#b5b0a6'),
  );
  inLight(sheet, parts.join(''), '#fff6e4', light, 0.02, 2);
  // The lawn follows the church and begins at `ground + 16`, while the bottom step reaches `ground
  // + 18`, so the two overlap by 2 and leave no seam.
  land(sheet, () => ground + 16, { colour: '#6c7f4c', light, distance: 0.02, relief: 0.9 });
  // Measured from the lower edge, unlike `ground`, which is a share of the height. The walk runs
  // from `ground + 18` to `street + 4`, so it only leads downwards on a sheet higher than 550.
  const street = sheet.height - 74;
  const way = [
    shape(
      [
        { x: x - 86, y: ground + 18 },
        { x: x + 86, y: ground + 18 },
        { x: x + 180, y: street + 4 },
        { x: x - 190, y: street + 4 },
      ],
      '#cdbf9f',
    ),
    rectangle(sheet.left - 20, street, sheet.width + 40, 100, '#5b5f66'),
    rectangle(sheet.left - 20, street, sheet.width + 40, 12, '#b9b4a8'),
  ];
  for (let at = sheet.left - 10; at < sheet.right + 20; at += 34) {
    // Leaves the gateway open around the walk. The distance counts from a picket's left edge, and
    // pickets are 18 wide, so one that starts at `x - 168` still reaches to `x - 150`.
    if (Math.abs(at - x) < 168) continue;
    way.push(
      path(`M${at} ${street + 2} V${street - 74} l9 -14 l9 14 V${street + 2}Z`, '#fbf8ee'),
      rectangle(at + 13, street - 74, 5, 76, '#a9b6c6'),
    );
  }
  // Takes two ends, not a start and a width. The rails are pushed after the pickets and therefore
  // lie across their front.
  const rails = (from: number, to: number) =>
    rectangle(from, street - 58, to - from, 10, '#eef0ea') +
    rectangle(from, street - 24, to - from, 10, '#dfe3e2');
  way.push(rails(sheet.left - 20, x - 160), rails(x + 176, sheet.right + 20));
  inLight(sheet, way.join(''), '#fff6e4', light, 0, 3);
  const tree = sheet.collect(() =>
    wood(sheet, 'street tree', () => ground + 60, {
      from: sheet.right - 110,
      to: sheet.right - 90,
      trees: 1,
      height: 640,
      colour: '#35503a',
      lit: '#b5c06c',
      side: -1,
      kind: leafTree,
    }),
  );
  inLight(sheet, tree, '#fff6e4', light, 0.02, 3);
  corners(sheet, 0.25, '#16243a');
  grain(sheet);
};

/** Clapboard: the fine shadows of boards that overlap. */
function clapboard(points: { x: number; y: number }[], sheet: Sheet, fill: string, step: number): string {
  // The clip path uses only the outline, so the black fill never shows.
  const area = sheet.define('clipPath', '', shape(points, '#000'));
  const top = Math.min(...points.map(({ y }) => y));
  const bottom = Math.max(...points.map(({ y }) => y));
  const from = Math.min(...points.map(({ x }) => x));
  const to = Math.max(...points.map(({ x }) => x));
  const seams: string[] = [];
  // Seams start at the top edge itself: a wall of 504 with a step of 14 gets 36 of them. The step
  // must be above 0, or the loop would not end.
  for (let y = top; y < bottom; y += step)
    seams.push(rectangle(from, y, to - from, 2, '#3a4a66', 'opacity="0.22"'));
  // Seams are as wide as the bounding box, so without the clip they would stick out wherever an
  // edge slopes, as at the top of the tower's side wall.
  return shape(points, fill) + group(`clip-path="${area}"`, ...seams);
}

/** A window with a pointed or round head, bars and a lit edge. */
function tallWindow(
  x: number,
  y: number,
  width: number,
  height: number,
  glass: string,
  frame = '#f6f1e4',
): string {
  // `x` is the left edge and `y` the bottom of the glass, so the window grows upwards. The head is
  // a half circle of this radius within the height.
  const r = width / 2;
  // A negative inset makes the arch larger. For a width of 58, -9 gives a radius of 38 instead of
  // 29, and thus a frame 9 wide around sides and head; both arches keep the same bottom.
  const arch = (inset: number) =>
    `M${x + inset} ${y} V${y - height + r} a${r - inset} ${r - inset} 0 0 1 ${width - inset * 2} 0 V${y}Z`;
  // The bars start 0.3 of the radius below the crown. At a third of the width the curve is only
  // about 0.06 of the radius down, so their ends stay within the glass.
  const bars = [0.33, 0.66].map(at =>
    rectangle(x + width * at - 2, y - height + r * 0.3, 4, height - r * 0.3, frame),
  );
  // Crossbars span the full width, so the highest, at 0.6 of the height, must lie below the curve.
  // That holds while the height is at least 1.25 times the width.
  const cross = [0.2, 0.4, 0.6].map(at => rectangle(x, y - height * at, width, 4, frame));
  return (
    path(arch(-9), frame) +
    path(arch(0), glass) +
    bars.join('') +
    cross.join('') +
    rectangle(x - 15, y, width + 30, 9, frame) +
    rectangle(x - 15, y + 9, width + 30, 5, '#5d6b80', 'opacity="0.5"')
  );
}
