/*
 * Paints a ferry crossing in front of an island and a wooded cape at sunset. Sky, sun and land
 * form one scene that is both drawn and passed to the water, then the ferry and its wake are laid
 * over the surface.
 */
import { ferry } from '@/scripts/pictures/kit/harbour';
import { clouds, hills, type Light, land, sky } from '@/scripts/pictures/kit/land';
import { grain } from '@/scripts/pictures/kit/light';
import { wood } from '@/scripts/pictures/kit/plants';
import { circle, type Drawing, line } from '@/scripts/pictures/kit/sheet';
import { afloat, water } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.5;
  // Shared by the light and the painted disc, so the glow and the sun can't drift apart.
  const sun = { x: sheet.between(-190, -430), y: horizon - 84 };
  const light: Light = {
    sky: ['#4d5f88', '#b98a93', '#f0a674', '#ffc877'],
    air: '#f0a97c',
    sun: '#ffe09a',
    from: sun,
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#ffc59a', 0.55, 15, 0.75);
    sheet.draw(circle(sun.x, sun.y, 40, '#fff3cf'));
    land(sheet, hills('island', horizon - 22, 30, 380), {
      colour: '#4d5578',
      light,
      distance: 0.62,
      relief: 0.3,
      foot: horizon,
    });
    // Past its starting point the cape climbs ever more gently: 100 further on it has risen about
    // 36, as 100 ** 0.8 * 0.9. Math.max also keeps the base from going negative, which would give
    // NaN. The trees use this same line for their feet.
    const cape = (at: number) =>
      horizon + 14 - Math.max(0, at - sheet.between(150, 380)) ** 0.8 * 0.9 + hills('cape', 0, 16, 160)(at);
    land(sheet, cape, { colour: '#3a3d55', light, distance: 0.22, relief: 0.6, foot: horizon });
    wood(sheet, 'cape', cape, {
      from: sheet.between(260, 480),
      to: sheet.right + 30,
      trees: 60,
      height: 74,
      colour: '#2b2f45',
      lit: '#d98c62',
      side: -1,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#f0a878', '#a87a83', '#4d5577', '#262f4d'], scene, 0.4);
  afloat(sheet, ferry(sheet.between(110, 150), horizon + 92, 430), horizon + 100, '#f7c3a0', light, 0.1);
  // The rows fan out, 16 apart behind the ferry and 30 apart at the sheet's edge, and thin from 4
  // to 2.
  const wake = [0, 1, 2].map(row =>
    line(
      [
        { x: sheet.between(330, 380) + row * 30, y: horizon + 98 + row * 16 },
        { x: sheet.right, y: horizon + 106 + row * 30 },
      ],
      '#ffe3c0',
      4 - row,
      'opacity="0.5" stroke-dasharray="90 26 40 18"',
    ),
  );
  sheet.draw(...wake);
  grain(sheet);
};
