/*
 * Paints the harbour town in falling snow, with one boat out. The town scene is drawn and also
 * given to the water, and the boat and foreground follow. Snow comes after everything but the
 * grain, so it falls in front of town, boat and shore alike.
 */
import { lobsterBoat } from '@/scripts/pictures/kit/harbour';
import { clouds, type Light, sky } from '@/scripts/pictures/kit/land';
import { grain } from '@/scripts/pictures/kit/light';
import { foreground, town, type Weather } from '@/scripts/pictures/kit/portMerrin';
import { circle, type Drawing } from '@/scripts/pictures/kit/sheet';
import { afloat, water } from '@/scripts/pictures/kit/water';
import { chance } from '@/server/chance';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.55;
  const light: Light = {
    sky: ['#7f8fa0', '#a6b3bf', '#ccd2d5', '#e6e0d8'],
    air: '#c3cdd5',
    sun: '#fff2de',
    from: { x: sheet.between(-380, -700), y: horizon - 200 },
  };
  // White roofs and pale ground carry the snow cover; the same value feeds the town, the water,
  // the boat's lamp colour and the foreground.
  const weather: Weather = {
    light,
    lamp: '#cfdaea',
    cloud: '#eef1f3',
    cover: 0.75,
    water: ['#7f919e', '#3f5768', '#1f3547', '#12222f'],
    roofs: ['#f4f6f7', '#e9eef1'],
    windows: ['#ffd27a', '#3b4a5c', '#ffd27a'],
    ground: '#dfe6ea',
    trees: ['#3a4c55', '#f2f6f8'],
  };
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, weather.cloud, weather.cover, 8, 0.6);
    town(sheet, horizon, sheet.between(-120, -80), weather);
  });
  sheet.draw(scene);
  water(sheet, horizon, light, weather.water, scene, 0.5);
  afloat(
    sheet,
    lobsterBoat(sheet.between(-230, -420), horizon + 130, 210, 1, '#7d3327'),
    horizon + 137,
    weather.lamp,
    light,
    0.05,
  );
  foreground(sheet, weather, true);
  const random = chance('snow');
  // Each flake takes four draws in turn, for x, y, radius and opacity, so an extra draw here would
  // shift the flakes after it. Two decimals keep the markup short.
  const flakes = Array.from({ length: 210 }, () =>
    circle(
      random(sheet.left, sheet.right),
      random(0, sheet.height),
      random(1, 4.2),
      '#fff',
      `opacity="${random(0.3, 0.85).toFixed(2)}"`,
    ),
  );
  sheet.draw(...flakes);
  grain(sheet);
};
