/*
 * Paints a snowy road past a village from the far range to a spruce close by, each layer covering
 * the ones before. The lands are given no foot, so each fills the sheet down to the bottom and the
 * next one hides its lower part. Road, houses and fence posts all hang on the same x and horizon
 * and have to be moved together.
 */
import { row } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { wood } from '@/scripts/pictures/kit/plants';
import { type Drawing, path, rectangle } from '@/scripts/pictures/kit/sheet';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.5;
  const light: Light = {
    sky: ['#2c4266', '#5f7396', '#b8a9b8', '#ecc0ae'],
    air: '#a9a9c2',
    sun: '#ffd2b4',
    from: { x: sheet.between(-200, -460), y: horizon - 60 },
  };
  sky(sheet, light, horizon);
  clouds(sheet, horizon, '#e0b0b0', 0.5, 155, 0.6);
  land(sheet, hills('snow range', horizon - 90, 80, 400, 6), {
    colour: '#c3cfe2',
    light,
    distance: 0.55,
    relief: 0.9,
  });
  // Land and trees share this outline, so the spruces stand on the edge of the snow.
  const middle = hills('snow wood', horizon - 6, 26, 500);
  land(sheet, middle, { colour: '#dbe4f0', light, distance: 0.3, relief: 0.5 });
  wood(sheet, 'snow spruces', middle, {
    from: sheet.left,
    to: sheet.right,
    trees: 110,
    height: 110,
    colour: '#3c5068',
    lit: '#eef3fa',
    side: -1,
  });
  land(sheet, hills('snow field', horizon + 64, 20, 700), {
    colour: '#dfe8f4',
    light,
    distance: 0.08,
    relief: 0.45,
  });
  const x = sheet.between(120, 260);
  // The road widens towards the viewer: 16 across at the top, 180 at horizon + 270 and 450 at the
  // bottom, where it ends 20 below the sheet.
  const road = path(
    `M${x} ${horizon + 62} C${x + 90} ${horizon + 120} ${x - 330} ${horizon + 170} ${x - 200} ${horizon + 270} S${x - 60} ${sheet.height - 60} ${x - 170} ${sheet.height + 20} H${x - 620} C${x - 540} ${sheet.height - 110} ${x - 420} ${sheet.height - 150} ${x - 380} ${horizon + 270} S${x + 20} ${horizon + 120} ${x - 16} ${horizon + 62}Z`,
    '#a5b4cc',
  );
  inLight(sheet, road, '#f2e6ee', light, 0.04, 9);
  const village = sheet.collect(() =>
    sheet.draw(
      row(chance('snow homes'), () => horizon + 74, {
        from: x + 30,
        to: x + 420,
        size: 96,
        walls: ['#8a4a3c', '#c9a878', '#5f7080'],
        roofs: ['#f3f7fb', '#e6edf6'],
        windows: ['#ffcf74'],
        side: -1,
      }),
    ),
  );
  inLight(sheet, village, '#d9d2e4', light, 0.06, 3);
  for (let post = 0; post < 6; post++) {
    // The power crowds the far posts together: the shares run 0, 0.06, 0.19, 0.40, 0.67, 1. Height
    // grows with them from 26 to 196, and the last foot lands 14 below the sheet.
    const share = (post / 5) ** 1.8;
    const at = { x: x + 40 + share * 210, y: horizon + 84 + share * (sheet.height - horizon - 70) };
    const tall = 26 + share * 170;
    // The snow cap is drawn second and reaches 2 to 6 down over the post's top, so no gap shows
    // between them.
    sheet.draw(
      rectangle(at.x, at.y - tall, 4 + share * 17, tall, '#46506a'),
      rectangle(at.x - 1, at.y - tall - 2 - share * 10, 6 + share * 19, 4 + share * 14, '#f7fafd', 'rx="3"'),
    );
  }
  // Wood draws straight onto the sheet, so it is collected here to give inLight one piece of
  // markup. The feet stand 30 below the sheet's edge.
  const near = sheet.collect(() =>
    wood(sheet, 'near spruce', () => sheet.height + 30, {
      from: sheet.right - 120,
      to: sheet.right + 10,
      trees: 2,
      height: 760,
      colour: '#24354c',
      lit: '#e9f0f8',
      side: -1,
    }),
  );
  inLight(sheet, near, '#d9d6e8', light, 0.02, 4);
  grain(sheet);
};
