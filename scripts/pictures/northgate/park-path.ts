import { skyline } from '@/scripts/pictures/kit/houses';
import { type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree } from '@/scripts/pictures/kit/plants';
import { type Drawing, group, path } from '@/scripts/pictures/kit/sheet';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.5;
  const light: Light = {
    sky: ['#86b4cc', '#c9dcd4', '#f6ecc8'],
    air: '#e6e6c4',
    sun: '#fff3c6',
    from: { x: sheet.between(60, 130), y: horizon - 150 },
  };
  sky(sheet, light, horizon + 40);
  const city = sheet.collect(() =>
    skyline(sheet, 'park city', horizon, {
      from: 90,
      to: 260,
      colours: ['#6a7f96', '#7d8aa0'],
      lit: '#fff0cc',
      windows: [],
      share: 0,
    }),
  );
  inLight(sheet, city, '#ffffff', light, 0.7, 1);
  land(sheet, () => horizon, { colour: '#7fa058', light, distance: 0.16, relief: 0.6 });
  const x = sheet.between(40, 90);
  inLight(
    sheet,
    path(
      `M${x - 12} ${horizon} C${x - 70} ${horizon + 120} ${x - 60} ${horizon + 190} ${x - 330} ${sheet.height + 10} H${x + 270} C${x + 90} ${horizon + 200} ${x + 30} ${horizon + 120} ${x + 14} ${horizon}Z`,
      '#dcc9a0',
    ),
    '#fff6e0',
    light,
    0.02,
    5,
  );
  for (const [down, size, distance] of [
    [8, 190, 0.46],
    [44, 290, 0.3],
    [120, 470, 0.14],
    [300, 820, 0.03],
  ] as const) {
    const pair = sheet.collect(() => {
      const random = chance(`avenue ${down}`);
      const away = 56 + size * 0.52;
      for (const side of [-1, 1])
        for (const more of [0, 1, 2]) {
          const at = x + side * (away + more * size * 0.66);
          sheet.draw(
            `<ellipse cx="${at}" cy="${horizon + down}" rx="${size * 0.42}" ry="${size * 0.045}" fill="#2f4a2a" opacity="0.5"/>`,
            leafTree(random, at, horizon + down, size * random(0.92, 1.08), '#3f6238', '#cfd06a', -side),
          );
        }
    });
    inLight(sheet, pair, '#fff8dc', light, distance, 3);
  }
  const soft = sheet.filter('<feGaussianBlur stdDeviation="7 3"/>');
  const random = chance('dapples');
  sheet.draw(
    group(
      `filter="${soft}" style="mix-blend-mode:soft-light"`,
      ...Array.from({ length: 90 }, () => {
        const share = random();
        return `<ellipse cx="${random(sheet.left, sheet.right)}" cy="${horizon + 40 + share * (sheet.height - horizon)}" rx="${10 + share * 60}" ry="${3 + share * 15}" fill="${random() < 0.6 ? '#fff6c8' : '#1c3018'}"/>`;
      }),
    ),
  );
  grain(sheet);
};
