import { wharf } from '@/scripts/pictures/kit/harbour';
import { clouds, hills, type Light, land, mist, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { spruce, wood } from '@/scripts/pictures/kit/plants';
import { circle, type Drawing, group, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.48;
  const light: Light = {
    sky: ['#101d38', '#243d63', '#5f7090', '#b99a98'],
    air: '#6d7894',
    sun: '#f0c0a0',
    from: { x: sheet.between(-300, -600), y: horizon - 10 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#a98a98', 0.48, 171, 0.5);
    const random = chance('lake stars');
    for (let star = 0; star < 60; star++)
      sheet.draw(
        circle(
          random(sheet.left, sheet.right),
          random(0, horizon * 0.6),
          random(0.8, 2.6),
          '#fdf3dc',
          `opacity="${random(0.3, 0.9).toFixed(2)}"`,
        ),
      );
    land(sheet, hills('lake range', horizon - 80, 70, 420), {
      colour: '#1f3556',
      light,
      distance: 0.4,
      relief: 0.4,
      foot: horizon,
    });
    wood(sheet, 'lake shore', () => horizon + 2, {
      from: sheet.left,
      to: sheet.right,
      trees: 170,
      height: 48,
      colour: '#1d2f4a',
      lit: '#52607c',
      side: -1,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#8a8294', '#3f5376', '#16243f'], scene, 0.85);
  mist(sheet, horizon + 6, 50, '#8d93a8', 0.5, 77);

  const deck = sheet.height - 170;
  const end = sheet.between(-110, -200);
  const house = { x: sheet.between(160, 350), width: 420 };
  const eaves = deck - 190;
  const boathouse = [
    rectangle(house.x, eaves, house.width, 190, '#5b4a48'),
    ...Array.from({ length: 14 }, (_, board) => rectangle(house.x + board * 30, eaves, 3, 190, '#2f2830')),
    shape(
      [
        { x: house.x - 34, y: eaves + 10 },
        { x: house.x + house.width / 2, y: eaves - 150 },
        { x: house.x + house.width + 34, y: eaves + 10 },
      ],
      '#2c3244',
    ),
    shape(
      [
        { x: house.x + 30, y: eaves },
        { x: house.x + house.width / 2, y: eaves - 116 },
        { x: house.x + house.width - 30, y: eaves },
      ],
      '#514346',
    ),
    path(`M${house.x + 60} ${deck} V${eaves + 40} H${house.x + 190} V${deck}Z`, '#1a1c28'),
  ];
  inLight(sheet, boathouse.join(''), '#a9a9c4', light, 0.04, 3);
  inLight(
    sheet,
    wharf(end, sheet.right + 20, deck, 28, sheet.height + 20, '#3f3a42', '#8f7f80'),
    '#c0b4c4',
    light,
    0,
    4,
  );

  const lamp = { x: end + 110, y: deck - 64 };
  const warm = (radius: number, strength: number) =>
    circle(
      lamp.x,
      lamp.y,
      radius,
      sheet.glow(lamp, radius, [
        ['#ffd88e', 0, strength],
        ['#ffa850', 0.35, strength * 0.3],
        ['#ffa850', 1, 0],
      ]),
      'style="mix-blend-mode:screen"',
    );
  sheet.draw(
    rectangle(lamp.x - 26, lamp.y + 34, 52, 12, '#1c1a20', 'rx="3"'),
    rectangle(lamp.x - 20, lamp.y - 30, 40, 66, '#ffe2a0', 'rx="5"'),
    path(`M${lamp.x - 9} ${lamp.y + 26} Q${lamp.x} ${lamp.y - 34} ${lamp.x + 9} ${lamp.y + 26}Z`, '#fffbe6'),
    ...[-22, 18].map(post => rectangle(lamp.x + post, lamp.y - 32, 4, 68, '#1c1a20')),
    path(
      `M${lamp.x - 28} ${lamp.y - 30} L${lamp.x - 10} ${lamp.y - 50} H${lamp.x + 10} L${lamp.x + 28} ${lamp.y - 30}Z`,
      '#1c1a20',
    ),
    path(`M${lamp.x - 16} ${lamp.y - 48} q16 -44 32 0`, 'none', 'stroke="#1c1a20" stroke-width="5"'),
    warm(90, 0.9),
    warm(330, 0.6),
    warm(700, 0.3),
  );
  const blur = sheet.filter('<feGaussianBlur stdDeviation="7 2.5"/>');
  const random = chance('lamp on water');
  const glints = Array.from({ length: 14 }, (_, row) => {
    const wide = random(30, 90);
    return rectangle(
      end - 74 - wide / 2 + random(-24, 24),
      deck - 20 + row * 14,
      wide,
      6,
      '#ffcf86',
      `opacity="${0.7 - row * 0.04}"`,
    );
  });
  sheet.draw(group(`filter="${blur}"`, ...glints));
  const near = sheet.collect(() =>
    wood(sheet, 'landing spruce', () => sheet.height + 20, {
      from: sheet.left - 20,
      to: sheet.left + 70,
      trees: 2,
      height: 820,
      colour: '#0f1a2e',
      lit: '#3b4866',
      side: 1,
      kind: spruce,
    }),
  );
  inLight(sheet, near, '#c0c0d8', light, 0, 3);
  grain(sheet);
};
