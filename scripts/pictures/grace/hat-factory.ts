import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { leafTree, wood } from '@/scripts/pictures/kit/plants';
import { bricks } from '@/scripts/pictures/kit/room';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const river = sheet.height * 0.74;
  const light: Light = {
    sky: ['#5a7ba3', '#a3b3c2', '#efcdae', '#f9dcaa'],
    air: '#e8c8ac',
    sun: '#ffe4b4',
    from: { x: sheet.between(-300, -640), y: river - 260 },
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, river);
    clouds(sheet, river, '#ffecd4', 0.55, 128, 0.8);
    land(sheet, hills('mill hills', river - 130, 44, 460), {
      colour: '#5b6b7c',
      light,
      distance: 0.66,
      relief: 0.3,
      foot: river,
    });
    wood(sheet, 'mill trees', () => river - 20, {
      from: sheet.left,
      to: sheet.right,
      trees: 26,
      height: 150,
      colour: '#4f5f4a',
      lit: '#e0b878',
      side: -1,
      kind: leafTree,
    });
    const width = sheet.between(720, 1080);
    const x = sheet.between(-300, -330);
    const storey = 122;
    const top = river - 30 - storey * 4;
    const factory = sheet.collect(() => {
      const stack = { x: x + width - 150, top: top - 220 };
      bricks(sheet, { x: stack.x, y: stack.top, width: 64, height: 260 }, '#9a4a3a', 32);
      sheet.draw(rectangle(stack.x - 8, stack.top - 12, 80, 22, '#6d352c'));
      bricks(sheet, { x, y: top, width, height: river - top }, '#a8523f', 44);
      sheet.draw(
        rectangle(x - 10, top - 16, width + 20, 24, '#d9c4a4'),
        rectangle(x - 10, top + 8, width + 20, 6, '#5a2f28', 'opacity="0.5"'),
      );
      const bays = Math.round(width / 90);
      const step = width / bays;
      for (let floor = 0; floor < 4; floor++) {
        for (let bay = 0; bay < bays; bay++) {
          const left = x + bay * step + step * 0.2;
          const wide = step * 0.6;
          const foot = top + storey * (floor + 1) - 8;
          const isLit = floor === 2 || (bay * 5 + floor * 3) % 11 === 0;
          const arch = `M${left} ${foot} V${foot - 78} Q${left + wide / 2} ${foot - 98} ${left + wide} ${foot - 78} V${foot}Z`;
          sheet.draw(
            path(
              arch,
              isLit
                ? sheet.down(foot - 90, foot, ['#ffdf9a', '#ffc56a'])
                : sheet.down(foot - 90, foot, ['#8fa9b8', '#46586c']),
              'stroke="#e3d3b8" stroke-width="5"',
            ),
          );
          for (const bar of [0.33, 0.66])
            sheet.draw(rectangle(left + wide * bar - 1.5, foot - 88, 3, 88, isLit ? '#9a5f3a' : '#e3d3b8'));
          for (const level of [30, 58])
            sheet.draw(rectangle(left, foot - level, wide, 3, isLit ? '#9a5f3a' : '#e3d3b8'));
          sheet.draw(rectangle(left - 7, foot, wide + 14, 8, '#d9c4a4'));
        }
      }
    });
    inLight(sheet, factory, '#f8dcc4', light, 0.08, 2);
    inLight(
      sheet,
      rectangle(sheet.left - 20, river - 26, sheet.width + 40, 46, '#8a7768') +
        rectangle(sheet.left - 20, river - 30, sheet.width + 40, 10, '#d6bd9c'),
      '#f8dcc4',
      light,
      0.06,
      3,
    );
  });
  sheet.draw(scene);
  water(sheet, river + 16, light, ['#c79c84', '#7d7a86', '#3f4d66'], scene, 0.6);
  grain(sheet);
};
