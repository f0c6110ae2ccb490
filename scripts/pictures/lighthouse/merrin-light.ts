/*
 * Paints a lighthouse at dusk with its beam going off to the left over the water. Sky, clouds and
 * headland are collected once and used twice, drawn and then handed to water. Beam and glow both
 * start from the lamp's point. Order gives the depth: beams and back rocks lie behind the tower,
 * the glow and the front rocks before it.
 */
import { lighthouse } from '@/scripts/pictures/kit/houses';
import { clouds, hills, type Light, land, ledge, sky } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { circle, type Drawing, shape } from '@/scripts/pictures/kit/sheet';
import { water } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const horizon = sheet.height * 0.64;
  const light: Light = {
    sky: ['#13233c', '#2a4562', '#74798c', '#e2a17a'],
    air: '#8d8792',
    sun: '#ffcf94',
    from: { x: sheet.between(-360, -700), y: horizon - 10 },
  };
  const x = sheet.between(170, 400);
  const scene = sheet.collect(() => {
    sky(sheet, light, horizon);
    clouds(sheet, horizon, '#d99a84', 0.5, 11, 0.6);
    land(sheet, hills('headland', horizon - 20, 22, 600), {
      colour: '#2c3d55',
      light,
      distance: 0.6,
      relief: 0.3,
      foot: horizon,
    });
  });
  sheet.draw(scene);
  water(sheet, horizon, light, ['#b98d7c', '#4a6078', '#1d324b', '#12233a'], scene, 0.3);
  const foot = horizon + 58;
  const tall = sheet.between(560, 590);
  // The tower itself is drawn by lighthouse, so 0.842 has to match its proportions. At a height of
  // 560 the lamp is about 472 above the foot.
  const lamp = { x, y: foot - tall * 0.842 };
  const soft = sheet.filter('<feGaussianBlur stdDeviation="9"/>');
  // The narrow beam lies inside the wide one and both are screened, which gives a brighter core.
  // They end 40 beyond the left edge, which keeps the blurred ends out of sight.
  for (const [spread, strength] of [
    [150, 0.5],
    [70, 0.6],
  ] as const) {
    const beam = sheet.ramp(lamp, { x: sheet.left, y: lamp.y - 60 }, [
      ['#ffe7ae', 0, strength],
      ['#ffe7ae', 0.5, strength * 0.35],
      ['#ffe7ae', 1, 0.02],
    ]);
    sheet.draw(
      shape(
        [
          lamp,
          { x: sheet.left - 40, y: lamp.y - 80 - spread },
          { x: sheet.left - 40, y: lamp.y - 80 + spread },
        ],
        beam,
        `filter="${soft}" style="mix-blend-mode:screen"`,
      ),
    );
  }
  land(sheet, ledge('back', x + 90, foot + 26, 760, 150), {
    colour: '#2c3644',
    light,
    distance: 0.12,
    relief: 1,
    seed: 8,
  });
  inLight(sheet, lighthouse(sheet, x, foot, tall, -1, '#fff0bf'), '#e3cfd0', light, 0.03, 2);
  const glow = sheet.glow(lamp, 190, [
    ['#fff6d8', 0, 1],
    ['#ffe2a0', 0.16, 0.6],
    ['#ffe2a0', 0.45, 0.16],
    ['#ffe2a0', 1, 0],
  ]);
  sheet.draw(circle(lamp.x, lamp.y, 190, glow, 'style="mix-blend-mode:screen"'));
  land(sheet, ledge('front', x - 10, foot - 8, 400, 210), {
    colour: '#212a36',
    light,
    distance: 0.02,
    relief: 1,
    seed: 3,
  });
  grain(sheet);
};
