import { row } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

const town = {
  walls: ['#a8553f', '#b96a4c', '#8f4a3a', '#c98a62', '#d9c3a0'],
  roofs: ['#4c4a50', '#5f5350'],
  windows: ['#ffd792', '#3a4557'],
  side: 1,
};

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.56;
  const light: Light = {
    sky: ['#53719a', '#9aa9bd', '#eec3a0', '#fad7a2'],
    air: '#e6bfa2',
    sun: '#ffe1ac',
    from: { x: sheet.between(230, 470), y: horizon - 80 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#ffe4c6', 0.52, 141, 0.75);
    land(sheet, hills('river hills', horizon - 90, 40, 460), {
      colour: '#5b6b86',
      light,
      distance: 0.7,
      relief: 0.3,
      foot: horizon,
    });
    const random = chance('river town');
    for (const [up, size] of [
      [150, 80],
      [104, 96],
      [30, 110],
    ] as const) {
      const street = sheet.collect(() =>
        sheet.draw(
          row(random, () => horizon - up, { from: sheet.left - 40, to: sheet.right, size, ...town }),
        ),
      );
      inLight(sheet, street, '#f3cdb8', light, 0.2 + up * 0.002, 2);
    }
    const chimney = sheet.between(-270, -460);
    inLight(
      sheet,
      rectangle(chimney, horizon - 430, 40, 320, '#8f4a3a') +
        rectangle(chimney - 5, horizon - 438, 50, 14, '#5f3a32'),
      '#f3cdb8',
      light,
      0.3,
      2,
    );
    wood(sheet, 'river trees', () => horizon + 2, {
      from: sheet.left,
      to: sheet.right,
      trees: 30,
      height: 96,
      colour: '#4f5a4a',
      lit: '#e3b878',
      side: 1,
      kind: leafTree,
    });
    const deck = horizon - 118;
    const span = sheet.width / (sheet.hasSides ? 5 : 3);
    const arches: string[] = [];
    for (let x = sheet.left - span / 2; x < sheet.right + span; x += span) {
      arches.push(
        `M${x + 20} ${horizon + 22} V${horizon - 4} a${span / 2 - 20} 96 0 0 1 ${span - 40} 0 V${horizon + 22}Z`,
      );
    }
    const [start, end] = [sheet.left - 20, sheet.right + 20];
    const stone = [
      path(
        `M${start} ${deck} Q0 ${deck - 60} ${end} ${deck} V${horizon + 22} H${start}Z ${arches.join(' ')}`,
        '#a08a78',
        'fill-rule="evenodd"',
      ),
      path(
        `M${start} ${deck} Q0 ${deck - 60} ${end} ${deck} v12 Q0 ${deck - 48} ${start} ${deck + 12}Z`,
        '#ecd6ba',
      ),
    ];
    inLight(sheet, stone.join(''), '#f0cdb4', light, 0.06, 4);
  });
  sheet.draw(scene);
  water(sheet, horizon + 20, light, ['#d9ac90', '#8d8390', '#4a5570', '#28344e'], scene, 0.55);
  grain(sheet);
};
