import { skyline } from '@/scripts/pictures/kit/houses';
import { clouds, type Light, mist, sky } from '@/scripts/pictures/kit/land';
import { corners, grain, inLight } from '@/scripts/pictures/kit/light';
import { bricks } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, path, rectangle, type Sheet, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

/** A round tower of the old wall, with a pointed roof. */
function tower(sheet: Sheet, x: number, foot: number, width: number, height: number): void {
  const top = foot - height;
  bricks(sheet, { x, y: top, width, height }, '#8d8194', 40);
  const round = sheet.ramp({ x, y: 0 }, { x: x + width, y: 0 }, [
    ['#f0b48c', 0, 0.35],
    ['#8d8194', 0.35, 0],
    ['#141230', 1, 0.75],
  ]);
  sheet.draw(
    rectangle(x, top, width, height, round),
    rectangle(x - 14, top - 20, width + 28, 34, '#6d6480'),
    shape(
      [
        { x: x - 24, y: top - 18 },
        { x: x + width / 2, y: top - 230 },
        { x: x + width + 24, y: top - 18 },
      ],
      '#4b3f6f',
    ),
    shape(
      [
        { x: x + width / 2, y: top - 18 },
        { x: x + width / 2, y: top - 230 },
        { x: x + width + 24, y: top - 18 },
      ],
      '#2e2850',
    ),
  );
  for (const level of [0.2, 0.5])
    sheet.draw(
      path(`M${x + width / 2 - 12} ${top + height * level + 56} v-44 a12 12 0 0 1 24 0 v44Z`, '#ffcf80'),
    );
}

export const draw: Drawing = sheet => {
  const foot = sheet.height * 0.84;
  const light: Light = {
    sky: ['#141a3e', '#3a3a78', '#8a5f90', '#eba183'],
    air: '#8a6a94',
    sun: '#ffbe92',
    from: { x: sheet.between(-180, -420), y: foot - 330 },
  };
  sky(sheet, light, foot);
  clouds(sheet, foot, '#d98a90', 0.5, 188, 0.55);
  for (const [index, [from, to, distance]] of (
    [
      [330, 640, 0.34],
      [240, 480, 0.16],
      [150, 330, 0.04],
    ] as const
  ).entries()) {
    const blocks = sheet.collect(() =>
      skyline(sheet, `gate city ${index}`, foot, {
        from,
        to,
        colours: ['#20224a', '#292752', '#312d5c'],
        lit: '#a8748c',
        windows: ['#ffc45e', '#ffdc92', '#ffb050'],
        share: 0.62,
      }),
    );
    inLight(sheet, blocks, '#fff0ea', light, distance, 1);
    mist(sheet, foot - 60, 160, light.air, 0.2, 90 + index);
  }
  const x = 0;
  const half = 250;
  const wall = sheet.collect(() => {
    bricks(sheet, { x: sheet.left - 10, y: foot - 190, width: sheet.width + 20, height: 190 }, '#6d6480', 40);
    for (let at = sheet.left; at < sheet.right; at += 62)
      sheet.draw(rectangle(at, foot - 222, 36, 36, '#6d6480'));
    bricks(sheet, { x: x - half, y: foot - 400, width: half * 2, height: 400 }, '#857a90', 40);
    for (let at = x - half + 4; at < x + half - 20; at += 62)
      sheet.draw(rectangle(at, foot - 434, 36, 38, '#857a90'));
    sheet.draw(
      path(`M${x - 132} ${foot} V${foot - 160} a132 132 0 0 1 264 0 V${foot}Z`, '#3a3350'),
      path(
        `M${x - 108} ${foot} V${foot - 158} a108 108 0 0 1 216 0 V${foot}Z`,
        sheet.down(foot - 270, foot, ['#d97f5a', '#ffc27a', '#ffe2a6']),
      ),
    );
    // Through the arch: the street and its lamps.
    for (const [away, up] of [
      [84, 120],
      [54, 92],
      [34, 74],
    ] as const)
      for (const side of [-1, 1])
        sheet.draw(
          rectangle(x + side * away - 2, foot - up, 4, up, '#5a3a4a'),
          circle(x + side * away, foot - up, 7, '#fff6da'),
        );
    tower(sheet, x - half - 110, foot, 150, 470);
    tower(sheet, x + half - 40, foot, 150, 470);
  });
  inLight(sheet, wall, '#d6bccb', light, 0.02, 3);
  const random = chance('gate stones');
  const stones: string[] = [rectangle(sheet.left - 10, foot - 2, sheet.width + 20, sheet.height, '#242444')];
  for (let row = 0; row < 6; row++) {
    const size = 34 + row * 14;
    for (let at = sheet.left - random(0, size); at < sheet.right; at += size + 4)
      stones.push(
        rectangle(
          at,
          foot + row * row * 3.4 + row * 10,
          size,
          10 + row * 6,
          mix('#38365f', '#5d5580', random()),
          'rx="4"',
        ),
      );
  }
  inLight(sheet, stones.join(''), '#e0cce0', light, 0, 4);
  const soft = sheet.filter('<feGaussianBlur stdDeviation="12"/>');
  sheet.draw(
    shape(
      [
        { x: x - 104, y: foot },
        { x: x + 104, y: foot },
        { x: x + 260, y: sheet.height },
        { x: x - 260, y: sheet.height },
      ],
      sheet.down(foot, sheet.height, [
        ['#ffca86', 0, 0.9],
        ['#ffca86', 1, 0.15],
      ]),
      `filter="${soft}" style="mix-blend-mode:overlay"`,
    ),
  );
  const glow = { x, y: foot - 100 };
  sheet.draw(
    circle(
      glow.x,
      glow.y,
      420,
      sheet.glow(glow, 420, [
        ['#ffc98a', 0, 0.5],
        ['#ff9f60', 0.4, 0.14],
        ['#ff9f60', 1, 0],
      ]),
      'style="mix-blend-mode:screen"',
    ),
  );
  corners(sheet, 0.4);
  grain(sheet);
};
