// Drawing helpers for landscapes: skies, hills and mist.

import { mix, waves } from '@/server/chance';
import { group, type Point, path, rectangle, type Sheet, type Stop } from './sheet';

/** The light of a scene: everything far away takes the air's colour, everything that faces the sun the sun's. */
export interface Light {
  sky: Stop[];
  air: string;
  sun: string;
  /** Where the light comes from */
  from: Point;
}

export type Outline = (x: number) => number;

export function sky(sheet: Sheet, light: Light, horizon: number): void {
  sheet.wash(sheet.down(0, horizon, light.sky));
  const reach = Math.max(sheet.width, sheet.height) * 0.6;
  sheet.wash(
    sheet.glow(light.from, reach, [
      [light.sun, 0, 0.85],
      [light.sun, 0.25, 0.42],
      [light.sun, 1, 0],
    ]),
  );
}

/** Clouds in long banks, lit from below or above. `cover` from 0 to 1. */
export function clouds(
  sheet: Sheet,
  horizon: number,
  colour: string,
  cover: number,
  seed: number,
  opacity = 0.8,
): void {
  const [red, green, blue] = [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16) / 255);
  const filter = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.0017 0.0075" numOctaves="5" seed="${seed}"/>
     <feColorMatrix values="0 0 0 0 ${red}  0 0 0 0 ${green}  0 0 0 0 ${blue}  3.4 0 0 0 ${-2.1 + cover * 0.9}"/>`,
  );
  const fade = sheet.define(
    'mask',
    '',
    rectangle(
      sheet.left,
      0,
      sheet.width,
      horizon,
      sheet.down(0, horizon, [
        ['#fff', 0],
        ['#fff', 0.6],
        ['#000', 1],
      ]),
    ),
  );
  sheet.draw(
    group(
      `mask="${fade}" opacity="${opacity}"`,
      rectangle(sheet.left, 0, sheet.width, horizon, '#000', `filter="${filter}"`),
    ),
  );
}

/** The outline of hills: `rise` is how far they reach above and below their middle. */
export function hills(seed: string, middle: number, rise: number, length: number, octaves = 5): Outline {
  const wave = waves(seed, length, octaves);
  return x => middle + wave(x) * rise;
}

function trace(sheet: Sheet, outline: Outline, step = 6): string {
  const points: string[] = [];
  for (let x = sheet.left - 20; x <= sheet.right + 20; x += step)
    points.push(`${x.toFixed(0)} ${outline(x).toFixed(1)}`);
  return `M${points.join('L')}`;
}

interface Ground {
  colour: string;
  light: Light;
  /** 0 is here, 1 is lost in the air */
  distance: number;
  /** How rough the ground looks, 0 to 1 */
  relief?: number;
  foot?: number;
  seed?: number;
}

/** Land below an outline, modelled by the light, with haze rising from its foot. */
export function land(sheet: Sheet, outline: Outline, ground: Ground): void {
  const { colour, light, distance, relief = 0.5, foot = sheet.height, seed = 3 } = ground;
  const base = mix(colour, light.air, distance);
  const d = `${trace(sheet, x => Math.min(outline(x), foot + 20))}V${foot + 20}H${sheet.left - 20}Z`;
  const top = Math.min(...Array.from({ length: 40 }, (_, i) => outline(sheet.left + (sheet.width / 39) * i)));
  const fill = sheet.down(top, foot, [
    mix(base, light.sun, 0.12 * (1 - distance)),
    base,
    mix(base, light.air, 0.42 * distance + 0.06),
  ]);
  sheet.draw(path(d, fill));
  if (relief > 0) {
    const scale = 0.0035 + distance * 0.006;
    const azimuth = light.from.x < 0 ? 200 : -20;
    const filter = sheet.filter(
      `<feTurbulence type="fractalNoise" baseFrequency="${scale} ${scale * 2.6}" numOctaves="6" seed="${seed}" result="bumps"/>
       <feDiffuseLighting in="bumps" surfaceScale="${26 * relief}" diffuseConstant="1.05" lighting-color="#fff">
         <feDistantLight azimuth="${azimuth}" elevation="42"/></feDiffuseLighting>
       <feComposite in2="SourceAlpha" operator="in"/>`,
    );
    const opacity = relief * (1 - distance * 0.75);
    sheet.draw(path(d, '#000', `filter="${filter}" style="mix-blend-mode:soft-light" opacity="${opacity}"`));
  }
  // Rock and rough grass have no clean edge that could shine.
  if (relief > 0.8) return;
  const rim = sheet.glow(light.from, sheet.width * 0.55, [
    [light.sun, 0, 0.8],
    [light.sun, 1, 0],
  ]);
  sheet.draw(path(trace(sheet, outline), 'none', `stroke="${rim}" stroke-width="${4 - distance * 2}"`));
}

/** A bank of mist lying over the land. */
export function mist(
  sheet: Sheet,
  y: number,
  depth: number,
  colour: string,
  opacity: number,
  seed = 5,
): void {
  const filter = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.0014 0.006" numOctaves="3" seed="${seed}"/>
     <feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  2.4 0 0 0 -0.55"/><feComposite in="SourceGraphic" operator="in"/>`,
  );
  const fade = sheet.down(y - depth / 2, y + depth / 2, [
    [colour, 0, 0],
    [colour, 0.5, opacity],
    [colour, 1, 0],
  ]);
  sheet.draw(rectangle(sheet.left, y - depth / 2, sheet.width, depth, fade, `filter="${filter}"`));
  sheet.draw(rectangle(sheet.left, y - depth / 2, sheet.width, depth, fade, 'opacity="0.6"'));
}

/** A ledge of rock that rises to `top` at x and falls to the water in steps. */
export function ledge(seed: string, x: number, top: number, width: number, depth: number) {
  const rough = hills(seed, 0, 46, 190, 7);
  return (at: number) => {
    const away = Math.abs(at - x) / width;
    const fall = away < 0.3 ? 0 : (away - 0.3) ** 0.62 * depth;
    return top + fall + rough(at) * Math.min(1, away * 1.8);
  };
}
