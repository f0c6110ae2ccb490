// Drawing helpers for water, reflections and floating objects.

import type { Light } from './land';
import { inLight } from './light';
import { group, rectangle, type Sheet, type Stop } from './sheet';

/** Water from the horizon to the foot of the sheet. It mirrors what is handed in, and the sun lies on it. */
export function water(
  sheet: Sheet,
  horizon: number,
  light: Light,
  colours: Stop[],
  mirrored = '',
  calm = 0.5,
  seed = 7,
): void {
  // The layers go down in a fixed order: plain water, then the mirrored scene, then dark and light
  // ripples, then the sun's glitter. Drawn earlier, the glitter would be dulled by the ripples.
  const { left, width, height } = sheet;
  const area = sheet.define('clipPath', '', rectangle(left, horizon, width, height - horizon, '#000'));
  sheet.draw(rectangle(left, horizon, width, height - horizon, sheet.down(horizon, height, colours)));
  if (mirrored) {
    // The noise varies slowly across and quickly downwards, so the image breaks into flat, wide
    // bands as ripples do. A calm of 0.5 displaces by 50 - 18 = 32; a calm of 1 leaves only 14.
    const broken = sheet.filter(
      `<feTurbulence type="fractalNoise" baseFrequency="0.004 0.07" numOctaves="3" seed="${seed}"/>
       <feDisplacementMap in="SourceGraphic" scale="${50 - calm * 36}" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation="2.5 5"/>`,
    );
    // The reflection is strongest at the horizon, 0.85, and fades to nothing at the foot of the
    // sheet.
    const fade = sheet.define(
      'mask',
      '',
      rectangle(
        left,
        horizon,
        width,
        height,
        sheet.down(horizon, height, [
          ['#fff', 0, 0.85],
          ['#fff', 0.8, 0.12],
          ['#fff', 1, 0],
        ]),
      ),
    );
    // Flipping and then moving down by twice the horizon keeps the horizon in place: with a
    // horizon of 400, a point at 300 lands at 500.
    const flipped = group(`transform="translate(0 ${horizon * 2}) scale(1 -1)"`, mirrored);
    // The clip stays outermost because displacement and blur push ink over the horizon, and it has
    // to be cut off after they have run.
    sheet.draw(group(`clip-path="${area}"`, group(`mask="${fade}"`, group(`filter="${broken}"`, flipped))));
  }
  // Opacity becomes strength × (noise - threshold), so noise under the threshold shows nothing:
  // with 0.56 and 6, a noise of 0.7 gives 0.84. The shared seed makes the three ripple layers
  // follow one pattern.
  const ripples = (threshold: number, strength: number) =>
    sheet.filter(
      `<feTurbulence type="fractalNoise" baseFrequency="0.0045 0.085" numOctaves="4" seed="${seed + 2}"/>
       <feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  ${strength} 0 0 0 ${-strength * threshold}"/>
       <feComposite in="SourceGraphic" operator="in"/>`,
    );
  // A unit circle stretched into an ellipse below the sun. It reaches 1.15 times the water's
  // depth, so a faint glow is left at the foot.
  const glitter = sheet.define(
    'radialGradient',
    `gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(${light.from.x} ${horizon}) scale(${width * 0.3} ${(height - horizon) * 1.15})"`,
    `<stop offset="0" stop-color="${light.sun}" stop-opacity="0.95"/><stop offset="0.5" stop-color="${light.sun}" stop-opacity="0.5"/><stop offset="1" stop-color="${light.sun}" stop-opacity="0"/>`,
  );
  const whole = (fill: string, filter: string, opacity: number) =>
    sheet.draw(
      rectangle(left, horizon, width, height - horizon, fill, `filter="${filter}" opacity="${opacity}"`),
    );
  whole('#fff', ripples(0.56, 6), 0.16);
  whole('#03101c', ripples(0.53, 5), 0.2);
  whole(glitter, ripples(0.48, 9), 1);
}

/** Something afloat in the scene's light, with its image broken up in the water below. */
export function afloat(
  sheet: Sheet,
  markup: string,
  waterline: number,
  lamp: string,
  light: Light,
  distance: number,
): void {
  // Farther things have steadier images: the displacement falls from 42 at distance 0 to 12.6 at
  // distance 1.
  const broken = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.005 0.09" numOctaves="3" seed="17"/>
     <feDisplacementMap in="SourceGraphic" scale="${42 * (1 - distance * 0.7)}" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation="1.5 3"/>`,
  );
  const image = group(`transform="translate(0 ${waterline * 2}) scale(1 -1)"`, markup);
  // The image goes down before the object, which then covers it where the two meet at the
  // waterline.
  sheet.draw(group(`opacity="${0.55 * (1 - distance * 0.5)}" filter="${broken}"`, image));
  inLight(sheet, markup, lamp, light, distance, 3);
}
