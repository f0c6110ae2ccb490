import { skyline } from '@/scripts/pictures/kit/houses';
import { clouds, type Light, mist, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import type { Drawing } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.66;
  const light: Light = {
    sky: ['#4d6fa6', '#9db1cc', '#f2cdb4', '#fbe0b6'],
    air: '#ecc9b4',
    sun: '#ffe6b8',
    from: { x: sheet.between(-200, -420), y: horizon - 130 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#fff0da', 0.5, 168, 0.7);
    for (const [index, [from, to, distance]] of (
      [
        [180, 420, 0.74],
        [110, 300, 0.5],
        [60, 170, 0.24],
      ] as const
    ).entries()) {
      const block = sheet.collect(() =>
        skyline(sheet, `city ${index}`, horizon, {
          from,
          to,
          colours: ['#4a5a7a', '#5a6684', '#6d6a80', '#7a6470'],
          lit: '#ffdcae',
          windows: ['#ffe0a0', '#dfe9f2'],
          share: 0.2 + index * 0.12,
        }),
      );
      inLight(sheet, block, '#f4d6c4', light, distance, 1);
      mist(sheet, horizon - 20, 120, light.air, 0.5, 60 + index);
    }
    wood(sheet, 'promenade', () => horizon + 4, {
      from: sheet.left,
      to: sheet.right,
      trees: 60,
      height: 46,
      colour: '#4f5f52',
      lit: '#e0c088',
      side: -1,
      kind: leafTree,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#e0b9a2', '#9aa0b4', '#56688c', '#2c3f62'], scene, 0.6);
  grain(sheet);
};
