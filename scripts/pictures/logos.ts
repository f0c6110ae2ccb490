// The five demo churches' logos: a simple mark with the name beside it.

import { type Drawing, type Face, group, path, rectangle, type Sheet, shape } from './kit/sheet';
import { letters } from './kit/type';

/** Draws a mark into a square of 100 with its upper left corner at 0. */
type Mark = (ink: string, accent: string) => string;

export interface Logo {
  mark: Mark;
  lines: string[];
  face: Face;
  /** On light ground, on dark ground, and as an icon */
  light: [ink: string, accent: string];
  dark: [ink: string, accent: string];
  icon: [ground: string, ink: string, accent: string];
}

/** A tower that is cut out of its own light. */
const tower: Mark = (ink, accent) =>
  [
    shape(
      [
        { x: 50, y: 26 },
        { x: 0, y: 6 },
        { x: 0, y: 46 },
      ],
      accent,
    ),
    shape(
      [
        { x: 50, y: 26 },
        { x: 100, y: 6 },
        { x: 100, y: 46 },
      ],
      accent,
    ),
    path('M36 100 L41.5 40 H58.5 L64 100Z', ink),
    rectangle(38, 33, 24, 5, ink),
    path('M41 31 V22 Q50 8 59 22 V31Z', ink),
  ].join('');

/** Three blades of grass; the middle one could be somebody with raised arms. */
const blades: Mark = (ink, accent) =>
  [
    path('M50 100 C47 66 47 34 50 0 C59 34 58 66 50 100Z', accent),
    path('M46 100 C40 66 26 42 4 28 C8 62 24 86 46 100Z', ink),
    path('M54 100 C60 66 74 42 96 28 C92 62 76 86 54 100Z', ink),
  ].join('');

/** An arch of the bridge, and its image on the river. */
const bridge: Mark = (ink, accent) =>
  [
    path('M0 54 V30 Q50 2 100 30 V54 H84 A34 34 0 0 0 16 54Z', ink),
    rectangle(16, 61, 68, 7, accent),
    rectangle(25, 74, 50, 7, accent),
    rectangle(37, 87, 26, 7, accent),
  ].join('');

/** A hill, the path up, and the sun that has just reached the top. */
const hill: Mark = (ink, accent) => {
  const way = 'M44 92 C40 80 62 78 57 67 S48 58 50 50 C56 58 68 62 66 72 S56 84 60 92Z';
  return (
    path(
      'M25 34 a25 25 0 0 1 50 0 a25 25 0 0 1 -5 15 C65 43 59 38 50 38 S35 43 30 49 a25 25 0 0 1 -5 -15Z',
      accent,
    ) + path(`M0 92 C22 92 28 44 50 44 S78 92 100 92Z ${way}`, ink, 'fill-rule="evenodd"')
  );
};

/** A gate that stands open to the north. */
const gate: Mark = (ink, accent) =>
  [
    path('M6 96 V44 a44 44 0 0 1 88 0 V96 H76 V46 a26 26 0 0 0 -52 0 V96Z', ink),
    shape(
      [
        { x: 50, y: 40 },
        { x: 66, y: 96 },
        { x: 50, y: 84 },
        { x: 34, y: 96 },
      ],
      accent,
    ),
  ].join('');

const sans: Face = { family: 'Archivo', weight: 700, stretch: 108, spacing: -0.02 };
const serif: Face = { family: 'Fraunces', weight: 560, spacing: -0.015 };

export const churchLogos: Record<string, Logo> = {
  lighthouse: {
    mark: tower,
    lines: ['Lighthouse', 'Church'],
    face: sans,
    light: ['#13233d', '#f0a91c'],
    dark: ['#f4eee0', '#f5b92f'],
    icon: ['#13233d', '#f4eee0', '#f5b92f'],
  },
  meadow: {
    mark: blades,
    lines: ['Meadow', 'Church'],
    face: serif,
    light: ['#3f6b35', '#8fae3e'],
    dark: ['#eef0dc', '#b5cf5f'],
    icon: ['#e9edcf', '#3f6b35', '#8fae3e'],
  },
  grace: {
    mark: bridge,
    lines: ['Grace Church'],
    face: serif,
    light: ['#8a2f3b', '#5f93a3'],
    dark: ['#f6e9e0', '#8fc0cc'],
    icon: ['#8a2f3b', '#f6e9e0', '#8fc0cc'],
  },
  gracehill: {
    mark: hill,
    lines: ['Grace', 'Church'],
    face: { ...sans, weight: 820, stretch: 88 },
    light: ['#2e4f7a', '#e98a3a'],
    dark: ['#e6edf6', '#f0a052'],
    icon: ['#f5ead3', '#2e4f7a', '#e98a3a'],
  },
  northgate: {
    mark: gate,
    lines: ['Northgate'],
    face: { ...sans, weight: 640, stretch: 118 },
    light: ['#22252c', '#6a56d8'],
    dark: ['#f3f4f6', '#b3a8f0'],
    icon: ['#4b3f8f', '#ffffff', '#b3a8f0'],
  },
};

const capital = 0.69;

function nameSize(sheet: Sheet, { lines, face }: Logo): number {
  return Math.max(...lines.map(text => sheet.measure(text, face).end));
}

/** The wide logo: as large as its sheet allows, in its middle. */
export function wideLogo(logo: Logo, on: 'light' | 'dark'): Drawing {
  return sheet => {
    const { mark, lines, face } = logo;
    const [ink, accent] = logo[on];
    const size = lines.length > 1 ? 52 : 62;
    const gap = 20;
    const width = 100 + gap + nameSize(sheet, logo) * size;
    const scale = Math.min(sheet.width / (width + 8), sheet.height / 108);
    const step = size * 0.96;
    const first = 50 + (size * capital - step * (lines.length - 1)) / 2;
    const name = lines.map((text, index) => letters(text, face, size, 100 + gap, first + index * step, ink));
    const at = `translate(${(-width * scale) / 2} ${(sheet.height - 100 * scale) / 2}) scale(${scale})`;
    sheet.draw(group(`transform="${at}"`, mark(ink, accent), ...name));
  };
}

export function squareIcon({ mark, icon: [ground, ink, accent] }: Logo): Drawing {
  return sheet => {
    sheet.wash(ground);
    sheet.draw(group('transform="translate(-290 210) scale(5.8)"', mark(ink, accent)));
  };
}
