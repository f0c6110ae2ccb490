/*
 * Paints a lakeside chapel from back to front, each layer covering what was drawn before it. The
 * sky, range and far shore are collected as one scene, because that same markup is first drawn and
 * then passed to the water. The near brow comes last, and one outline function places the spruces,
 * the chapel, the meadow and the wall on it.
 */
import { church } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, mist, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { spruce, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, rectangle } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.46;
  const light: Light = {
    sky: ['#3f6390', '#93a8bf', '#ecc7a4', '#f8dba6'],
    air: '#dcc0aa',
    sun: '#ffe2ac',
    from: { x: sheet.between(-260, -540), y: horizon - 110 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#ffe2c6', 0.52, 141, 0.75);
    land(sheet, hills('far range', horizon - 120, 90, 420), {
      colour: '#4a6488',
      light,
      distance: 0.72,
      relief: 0.5,
      foot: horizon,
    });
    const shore = hills('far shore', horizon - 44, 44, 380);
    land(sheet, shore, { colour: '#3f5a5c', light, distance: 0.5, relief: 0.6, foot: horizon });
    // Y grows downwards, so the max keeps the trees' feet from climbing above horizon - 30: where
    // the shore stands at horizon - 70, they stay at horizon - 30.
    wood(sheet, 'far shore', at => Math.max(shore(at), horizon - 30), {
      from: sheet.left,
      to: sheet.right,
      trees: 150,
      height: 44,
      colour: '#4a6262',
      lit: '#d9b48a',
      side: -1,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#e3c3a4', '#93a6b6', '#4f7390'], scene, 0.85);
  mist(sheet, horizon + 10, 60, light.air, 0.6, 42);

  const x = sheet.between(110, 330);
  // The brow peaks at x, where it lies at about horizon + 130, and falls faster on the left: half
  // a unit away it is near horizon + 225 on the left but horizon + 183 on the right.
  const brow = (at: number) => {
    const away = (at - x) / sheet.between(420, 560);
    return (
      horizon +
      190 +
      away * away * (away < 0 ? 230 : 60) -
      60 * Math.exp(-((away * 2) ** 2)) +
      hills('brow grass', 0, 9, 130)(at)
    );
  };
  wood(sheet, 'chapel spruces', at => brow(at) + 10, {
    from: x + 130,
    to: sheet.right + 30,
    trees: 18,
    height: 210,
    colour: '#2c423c',
    lit: '#cf9a66',
    side: -1,
    kind: spruce,
  });
  inLight(
    sheet,
    church(sheet, x - 90, brow(x) + 16, 400, -1, '#ffd88c', '#c9bda8', '#4a5260'),
    '#fbdcc0',
    light,
    0.04,
    5,
  );
  // Drawn after the spruces and the chapel so that the grass overlaps their feet. A relief above
  // 0.8 also makes land skip the shining rim.
  land(sheet, brow, { colour: '#5f7340', light, distance: 0.04, relief: 0.9 });
  const random = chance('dry wall');
  const wall: string[] = [];
  // Stones are 34 wide at a step of 30, so neighbours overlap by 4.
  for (let at = sheet.left - 10; at < sheet.right; at += 30) {
    const y = brow(at) + 104;
    wall.push(
      rectangle(at, y + random(-4, 4), 34, 24, mix('#77706a', '#b5a896', random()), 'rx="6"'),
      rectangle(at + 14, y + 22, 34, 22, mix('#5c564f', '#958b7c', random()), 'rx="6"'),
    );
  }
  inLight(sheet, wall.join(''), '#f6d6bc', light, 0.03, 6);
  grain(sheet);
};
