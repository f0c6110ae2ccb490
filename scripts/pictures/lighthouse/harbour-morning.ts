/*
 * Paints a harbour town at morning with two boats on the water. The sky, clouds, town and mist are
 * gathered as one scene, which is drawn and then handed to the water; the boats, foreground and
 * grain go on top. A single weather value keeps the colours of town, water, boats and foreground
 * in step.
 */
import { lobsterBoat } from '@/scripts/pictures/kit/harbour';
import { clouds, type Light, mist, sky } from '@/scripts/pictures/kit/land';
import { grain } from '@/scripts/pictures/kit/light';
import { foreground, town, type Weather } from '@/scripts/pictures/kit/portMerrin';
import type { Drawing } from '@/scripts/pictures/kit/sheet';
import { afloat, water } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.57;
  const light: Light = {
    sky: ['#5f80a3', '#9db6c4', '#efcfa9', '#fbe0b2'],
    air: '#ecd0b0',
    sun: '#ffe7b8',
    from: { x: sheet.between(-330, -560), y: horizon - 70 },
  };
  const weather: Weather = {
    light,
    lamp: '#f2d3b4',
    cloud: '#fff0d8',
    cover: 0.5,
    water: ['#e2c6a6', '#91a7ae', '#456579', '#233f54'],
    roofs: ['#48505c', '#5f4a44'],
    windows: ['#3a475a', '#ffdc8e', '#3a475a'],
    ground: '#3f5750',
    trees: ['#2c4344', '#c8a77a'],
  };
  // Held as a value because it is needed twice, once on the sheet and once by water().
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, weather.cloud, weather.cover, 4, 0.7);
    town(sheet, horizon, sheet.between(-40, 60), weather);
    mist(sheet, horizon - 22, 70, light.air, 0.75);
  });
  sheet.draw(scene);
  water(sheet, horizon, light, weather.water, scene, 0.7);
  // The far boat is drawn first and is smaller, 120 against 250, so the near one would cover it if
  // they met.
  const far = sheet.between(210, 400);
  const near = sheet.between(-170, -330);
  afloat(sheet, lobsterBoat(far, horizon + 66, 120, -1, '#a5402c'), horizon + 70, weather.lamp, light, 0.18);
  afloat(
    sheet,
    lobsterBoat(near, horizon + 176, 250, 1, '#2c5568'),
    horizon + 184,
    weather.lamp,
    light,
    0.06,
  );
  foreground(sheet, weather);
  grain(sheet);
};
