/*
 * Paints a town stepping down a hill to the water, seen from a bench on the brow. Sea and point
 * are laid first, then eight streets from far to near, each a row of houses with maples in front,
 * and at last the boat, brow, bench and framing trees. The ground lines are functions of x, so
 * houses and trees standing on them follow the same slope.
 */
import { lobsterBoat } from '@/scripts/pictures/kit/harbour';
import { church, row } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { contact, grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, rectangle } from '@/scripts/pictures/kit/sheet';
import { afloat, water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.36;
  const light: Light = {
    sky: ['#7f9fb5', '#b9c8c8', '#efdcb8', '#f7e0ae'],
    air: '#d8d3bd',
    sun: '#ffe9b0',
    from: { x: sheet.between(-330, -640), y: horizon - 120 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#fff6e2', 0.55, 33, 0.8);
    land(sheet, hills('beyond', horizon - 26, 26, 500), {
      colour: '#54748a',
      light,
      distance: 0.75,
      relief: 0.2,
      foot: horizon,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#ddd8bd', '#9fb5b5', '#6b94a1', '#4c7787'], scene, 0.9);
  // Left of x = 130 the shore drops by 0.22 for each unit, about 101 at x = -330, which leaves
  // open water for the boat.
  const point = (x: number) => horizon + 62 + hills('point', 0, 10, 200)(x) + Math.max(0, 130 - x) * 0.22;
  land(sheet, point, { colour: '#667a52', light, distance: 0.45, relief: 0.5, foot: sheet.height });
  const random = chance('port');
  const homes = {
    walls: ['#efe8da', '#b0604a', '#dcb877', '#7391a0', '#f3ede0'],
    roofs: ['#59606a', '#77594d'],
    windows: ['#46566a'],
    side: -1,
  };
  const slope = (x: number) => horizon + 88 + hills('slope', 0, 12, 240)(x);
  // How far the current street lies below the first. The steps grow from 26 upwards, giving 0, 26,
  // 59 and so on to 329, so streets spread out as they come nearer.
  let y = 0;
  for (let street = 0; street < 8; street++) {
    const size = 32 + street * 11;
    const houses = sheet.collect(() => {
      // The ground line reads the running y, so y may only move on once the street's houses and
      // trees are both drawn.
      sheet.draw(
        row(random, x => slope(x) + y, {
          from: sheet.between(-140, -180) - street * 80,
          to: sheet.right,
          size,
          ...homes,
        }),
      );
      if (street === 1)
        sheet.draw(
          church(sheet, sheet.between(-30, -20), slope(0) + y + 6, 170, -1, '#46566a', '#f6f1e6', '#4b535f'),
        );
    });
    // The fifth value shrinks towards us, from 0.3 to 0.055 at the eighth street. With more than
    // nine streets it would go below zero, as would the one for the trees.
    inLight(sheet, houses, '#fff0d6', light, 0.3 - street * 0.035, 2);
    const line = (x: number) => slope(x) + y + 16;
    // The remainder stays within 0 to 2, so both lists need three entries for the non-null marks
    // to hold.
    const leaves = {
      colour: ['#7a4a2c', '#6d5a30', '#8a4426'][street % 3]!,
      lit: ['#e79a43', '#dfb553', '#de7440'][street % 3]!,
    };
    // Trees get taller and fewer towards us: on a width of 1600, 33 of height 44 in the first
    // street and 16 of height 142 in the last.
    const trees = sheet.collect(() =>
      wood(sheet, `maples ${street}`, line, {
        from: Math.max(sheet.left, sheet.between(-130, -170) - street * 80),
        to: sheet.right,
        trees: Math.round(sheet.width / (48 + street * 7)),
        height: 44 + street * 14,
        ...leaves,
        side: -1,
        kind: leafTree,
      }),
    );
    inLight(sheet, trees, '#fff2da', light, 0.26 - street * 0.03, 3);
    y += 26 + street * 7;
  }
  afloat(
    sheet,
    lobsterBoat(sheet.between(-330, -560), horizon + 72, 56, 1, '#a5402c'),
    horizon + 74,
    '#fff0d6',
    light,
    0.3,
  );
  const brow = (x: number) => sheet.height - 205 + hills('brow', 0, 22, 420)(x) - Math.max(0, x) * 0.05;
  land(sheet, brow, { colour: '#7d7440', light, distance: 0.03, relief: 1, seed: 14 });
  const seat = { x: sheet.between(60, 240), y: sheet.height - 62 };
  const slat = (up: number, colour: string) =>
    rectangle(seat.x - 150, seat.y - up, 300, 19, colour, 'rx="4"');
  contact(sheet, seat.x + 40, seat.y + 4, 420, 16, 0.5);
  // Legs come before slats so that the slats cross them; -128 and 112 are even about the middle
  // once the leg's width of 16 is counted.
  const bench = [
    ...[-128, 112].map(leg => rectangle(seat.x + leg, seat.y - 138, 16, 142, '#3d332c')),
    slat(138, '#b98d5a'),
    slat(108, '#a87d4d'),
    slat(60, '#c99c66'),
  ];
  inLight(sheet, bench.join(''), '#fff2da', light, 0, 2);
  const near = { colour: '#6b3320', lit: '#f08f3c', side: -1, kind: leafTree };
  wood(sheet, 'near left', x => brow(x) + 90, {
    from: sheet.left - 20,
    to: sheet.left + 110,
    trees: 3,
    height: 520,
    ...near,
  });
  // Feet are set 96 below the brow's edge, on our side of it. The two colours have to come after
  // the spread, or near would overwrite them.
  wood(sheet, 'near right', x => brow(x) + 96, {
    from: sheet.right - 60,
    to: sheet.right + 50,
    trees: 2,
    height: 420,
    ...near,
    colour: '#70441f',
    lit: '#f2b64a',
  });
  grain(sheet);
};
