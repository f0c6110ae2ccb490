// Drawing helpers for lighting: tints, sunbeams and shadows.

import { mix } from '@/server/chance';
import type { Light } from './land';
import { group, type Point, path, type Sheet, shape } from './sheet';

/**
 * Puts drawn things into the scene's light: its colour lies on them, the air stands before them, their edges and
 * surfaces are as uneven as the land around.
 */
export function inLight(
  sheet: Sheet,
  markup: string,
  lamp: string,
  light: Light,
  distance: number,
  wobble = 3,
): void {
  const channels = [1, 3, 5].map(at => {
    const [falling, air] = [lamp, light.air].map(
      colour => Number.parseInt(colour.slice(at, at + 2), 16) / 255,
    );
    return { keeps: falling! * (1 - distance) * 1.09, gains: air! * distance };
  });
  const rows = channels.map(
    ({ keeps, gains }, index) => `${[0, 1, 2].map(at => (at === index ? keeps : 0)).join(' ')} 0 ${gains}`,
  );
  const filter = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.03" numOctaves="3" seed="6" result="uneven"/>
     <feDisplacementMap in="SourceGraphic" in2="uneven" scale="${wobble}" xChannelSelector="R" yChannelSelector="G" result="drawn"/>
     <feTurbulence type="fractalNoise" baseFrequency="0.012 0.03" numOctaves="4" seed="16"/>
     <feColorMatrix values="2 0 0 0 -0.4  2 0 0 0 -0.4  2 0 0 0 -0.4  0 0 0 0 1" result="surface"/>
     <feComposite in="drawn" in2="surface" operator="arithmetic" k1="0.2" k2="0.8"/>
     <feColorMatrix values="${rows.join(' ')} 0 0 0 1 0"/>`,
  );
  sheet.draw(group(`filter="${filter}"`, markup));
}

/** Grain and a breath of unevenness, so that no surface looks poured. */
export function grain(sheet: Sheet): void {
  const soft = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.004 0.007" numOctaves="4" seed="21"/>
     <feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  2.4 0 0 0 -0.95"/>`,
  );
  const fine = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.28" numOctaves="2" seed="12"/>
     <feColorMatrix values="1.6 0 0 0 -0.3  1.6 0 0 0 -0.3  1.6 0 0 0 -0.3  0 0 0 0 1"/>`,
  );
  sheet.wash('#000', `filter="${soft}" style="mix-blend-mode:soft-light" opacity="0.3"`);
  sheet.wash('#000', `filter="${fine}" style="mix-blend-mode:soft-light" opacity="0.13"`);
}

/** Light on a surface, with soft edges. Several panes make a window's image on floor or wall. */
export function sunlight(
  sheet: Sheet,
  panes: Point[][],
  colour: string,
  opacity: number,
  softness = 4,
): void {
  const soft = sheet.filter(`<feGaussianBlur stdDeviation="${softness}"/>`);
  const drawn = panes.map(points => shape(points, colour)).join('');
  sheet.draw(group(`filter="${soft}" style="mix-blend-mode:soft-light" opacity="${opacity}"`, drawn));
  const warm = panes.map(points => shape(points, mix(colour, '#ff9a58', 0.34))).join('');
  sheet.draw(group(`filter="${soft}" style="mix-blend-mode:overlay" opacity="${opacity * 0.8}"`, warm));
}

/** A thing that stands at `foot`: its long shadow lies on the table behind or before it. */
export function standing(
  sheet: Sheet,
  markup: string,
  foot: Point,
  lean = 1.4,
  length = 0.42,
  opacity = 0.5,
): void {
  const shadow = sheet.filter(
    `<feColorMatrix values="0 0 0 0 0.07  0 0 0 0 0.04  0 0 0 0 0.07  0 0 0 1 0"/><feGaussianBlur stdDeviation="7 4"/>`,
  );
  const lies = `matrix(1 0 ${-lean * length} ${length} ${foot.y * lean * length} ${foot.y * (1 - length)})`;
  sheet.draw(group(`opacity="${opacity}" filter="${shadow}"`, group(`transform="${lies}"`, markup)), markup);
}

/** The dark where something rests on a surface. */
export function contact(
  sheet: Sheet,
  x: number,
  y: number,
  width: number,
  depth = width * 0.12,
  opacity = 0.6,
): void {
  const soft = sheet.filter(`<feGaussianBlur stdDeviation="${Math.max(3, depth * 0.35)}"/>`);
  sheet.draw(
    `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${depth}" fill="#120b0c" opacity="${opacity}" filter="${soft}"/>`,
  );
}

/** Shading of something round that the light meets from the left. */
export function rounded(sheet: Sheet, colour: string, x: number, radius: number, shine = 0.35): string {
  return sheet.ramp({ x: x - radius, y: 0 }, { x: x + radius, y: 0 }, [
    [mix(colour, '#fff6e0', shine * 0.4), 0],
    [mix(colour, '#fff6e0', shine), 0.22],
    [colour, 0.5],
    [mix(colour, '#120c18', 0.5), 0.88],
    [mix(colour, '#3a3040', 0.45), 1],
  ]);
}

/** Darkens the corners, as rooms do. */
export function corners(sheet: Sheet, strength = 0.5, colour = '#0c0a14'): void {
  const centre = { x: 0, y: sheet.height * 0.48 };
  sheet.wash(
    sheet.glow(centre, Math.hypot(sheet.width, sheet.height) * 0.56, [
      [colour, 0.35, 0],
      [colour, 1, strength],
    ]),
  );
}

/** Steam that rises and thins out. */
export function steam(
  sheet: Sheet,
  x: number,
  y: number,
  height: number,
  width: number,
  opacity = 0.5,
): void {
  const soft = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.007 0.004" numOctaves="3" seed="8"/>
     <feDisplacementMap in="SourceGraphic" scale="${width * 0.9}" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation="${width * 0.09}"/>`,
  );
  const fade = sheet.down(y - height, y, [
    ['#fff', 0, 0],
    ['#fff', 0.7, 0.8],
    ['#fff', 1, 0.2],
  ]);
  const wisps = [-0.26, 0.05, 0.3].map((at, index) =>
    path(
      `M${x + width * at} ${y} C${x + width * (at - 0.4)} ${y - height * 0.35} ${x + width * (at + 0.5)} ${y - height * 0.6} ${x + width * (at - 0.1 + index * 0.1)} ${y - height}`,
      'none',
      `stroke="${fade}" stroke-width="${width * 0.16}" stroke-linecap="round"`,
    ),
  );
  sheet.draw(group(`filter="${soft}" opacity="${opacity}"`, ...wisps));
}

/** Shafts of light in the dust of a room. */
export function shafts(
  sheet: Sheet,
  from: Point[],
  slope: Point,
  width: number,
  colour: string,
  opacity: number,
): void {
  const soft = sheet.filter('<feGaussianBlur stdDeviation="12"/>');
  for (const { x, y } of from) {
    const fade = sheet.ramp({ x, y }, { x: x + slope.x, y: y + slope.y }, [
      [colour, 0, opacity],
      [colour, 1, 0],
    ]);
    const d = [
      { x, y },
      { x: x + width, y },
      { x: x + width * 1.4 + slope.x, y: y + slope.y },
      { x: x - width * 0.1 + slope.x, y: y + slope.y },
    ];
    sheet.draw(shape(d, fade, `filter="${soft}" style="mix-blend-mode:screen"`));
  }
}
