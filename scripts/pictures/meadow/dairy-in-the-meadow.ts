/*
 * Paints a white dairy with a long side wing and a silo, set in a field before a wood and hills.
 * The land goes down first, then the building as one list of shapes passed through `inLight`, and
 * at last the tree and the grass in front. The building is measured from `x`, its left edge, and
 * from levels derived from `ground`. A sheet with sides gets a fourth window and the tree as well.
 */
import { clouds, hills, type Light, land, mist, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { grass, leafTree, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';

export const draw: Drawing = sheet => {
  const ground = sheet.height * 0.66;
  const light: Light = {
    sky: ['#5f9bc0', '#9fc6cf', '#e4e8cf', '#f7ecc4'],
    air: '#e6e8cc',
    sun: '#fff3c8',
    from: { x: sheet.left + 120, y: 220 },
  };
  sky(sheet, light, ground);
  clouds(sheet, ground, '#ffffff', 0.6, 105, 0.9);
  land(sheet, hills('dairy hills', ground - 110, 34, 460), {
    colour: '#5f8a66',
    light,
    distance: 0.56,
    relief: 0.5,
  });
  wood(sheet, 'dairy wood', hills('dairy wood', ground - 34, 10, 300), {
    from: sheet.left,
    to: sheet.right,
    trees: 40,
    height: 120,
    colour: '#4d7048',
    lit: '#c3cc72',
    side: -1,
    kind: leafTree,
  });
  // Comes between the wood and the field, so it veils the feet of the trees while the field,
  // painted next, stays clear of it.
  mist(sheet, ground - 30, 110, light.air, 0.6);
  land(sheet, hills('dairy field', ground - 14, 8, 400), {
    colour: '#8aa253',
    light,
    distance: 0.1,
    relief: 0.7,
  });

  const x = sheet.between(-330, -440);
  const long = sheet.between(560, 700);
  const eaves = ground - 132;
  const ridge = ground - 262;
  // The walls stand 40 below `ground`, and the field begins 14 above it, so the building stands
  // within the field and not on its far edge. From eaves to foot the walls measure 172.
  const foot = ground + 40;
  const gable = 210;
  // `left` is the edge of the glass; the frame reaches 6 further on each side.
  const window = (left: number) =>
    rectangle(left - 6, eaves + 38, 74, 62, '#e9e6d6') +
    rectangle(left, eaves + 44, 62, 50, '#4a6068') +
    rectangle(left + 28, eaves + 44, 5, 50, '#e9e6d6');
  // The left edge of the silo is at `x + long - 2`, so it tucks in behind the wing by 2 and no gap
  // can show. Its top is 158 above the ridge.
  const silo = { x: x + long + 66, r: 68, top: ground - 420 };
  // A ramp straight across, pale near the left and dark at the right, makes the flat rectangle
  // look round. The cap gets its own ramp over the same width so that both turn alike.
  const steel = sheet.ramp({ x: silo.x - silo.r, y: 0 }, { x: silo.x + silo.r, y: 0 }, [
    '#c3cdd0',
    '#eef1ec',
    '#a9b5ba',
    '#66757f',
  ]);
  // The last ring sits 40 + 8 * 46 = 408 below the top, within the silo's 460. More rings or a
  // wider spacing would have to keep below that.
  const rings = Array.from({ length: 9 }, (_, ring) =>
    rectangle(silo.x - silo.r, silo.top + 40 + ring * 46, silo.r * 2, 4, '#5d6c76', 'opacity="0.55"'),
  );
  // The silo leads the list because the wing and its roof must cover its edge. The cap's control
  // point is 96 above the top, but a quadratic curve only goes half way towards it, so the cap
  // rises about 47. Door boards at 18, 36 and 54 divide the 72 of the door into quarters. Four
  // windows end, frame included, at 210 + 36 + 330 + 68 = 644 from `x` and three at 534, which
  // `long` has to exceed.
  const dairy = [
    rectangle(silo.x - silo.r, silo.top, silo.r * 2, foot - silo.top, steel),
    ...rings,
    path(
      `M${silo.x - silo.r} ${silo.top + 2} Q${silo.x} ${silo.top - 96} ${silo.x + silo.r} ${silo.top + 2}Z`,
      sheet.ramp({ x: silo.x - silo.r, y: 0 }, { x: silo.x + silo.r, y: 0 }, [
        '#b9563f',
        '#8c3b2c',
        '#5e2a24',
      ]),
    ),
    rectangle(x + gable, eaves, long - gable, foot - eaves, '#dcdccf'),
    shape(
      [
        { x, y: foot },
        { x, y: eaves },
        { x: x + gable / 2, y: ridge },
        { x: x + gable, y: eaves },
        { x: x + gable, y: foot },
      ],
      '#fbf7ea',
    ),
    shape(
      [
        { x: x + gable / 2, y: ridge - 4 },
        { x: x + long - gable / 2 + 60, y: ridge - 4 },
        { x: x + long + 16, y: eaves + 12 },
        { x: x + gable - 6, y: eaves + 12 },
      ],
      sheet.down(ridge, eaves, ['#7d8a8c', '#59676c']),
    ),
    path(
      `M${x - 14} ${eaves + 16} L${x + gable / 2} ${ridge - 8} L${x + gable + 4} ${eaves + 16}`,
      'none',
      'stroke="#4d5a60" stroke-width="11"',
    ),
    rectangle(x + 62, foot - 128, 86, 128, '#e9e6d6'),
    rectangle(x + 69, foot - 120, 72, 120, '#3f7a45'),
    ...[18, 36, 54].map(board => rectangle(x + 69 + board, foot - 120, 2, 120, '#2c5a33')),
    rectangle(x + 128, foot - 62, 6, 14, '#e8c06a'),
    rectangle(x + 88, eaves - 46, 34, 40, '#4a6068'),
    ...(sheet.hasSides ? [0, 110, 220, 330] : [0, 110, 220]).map(step => window(x + gable + 36 + step)),
  ];
  inLight(sheet, dairy.join(''), '#fff8e6', light, 0.03, 3);
  const tree = sheet.collect(() =>
    wood(sheet, 'dairy ash', () => ground + 60, {
      from: sheet.right - 130,
      to: sheet.right - 100,
      trees: 1,
      height: 560,
      colour: '#41623a',
      lit: '#c0c866',
      side: -1,
      kind: leafTree,
    }),
  );
  // The tree is built in either case, but reaches the picture only if the sheet has sides.
  if (sheet.hasSides) inLight(sheet, tree, '#fff6dc', light, 0.05, 3);
  // Starts 26 below the foot of the walls and is painted over what stands there.
  grass(
    sheet,
    'dairy grass',
    ground + 66,
    150,
    ['#4a7030', '#b3c25a'],
    ['#fdf8ec', '#fdf8ec', '#f4c93f', '#d98aa0'],
    light,
  );
  grain(sheet);
};
