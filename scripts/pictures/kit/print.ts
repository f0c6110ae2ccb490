// The posters' shared style: inks, paper and imprint.

import { circle, type Sheet } from './sheet';
import { letters, small } from './type';

export const ink = {
  night: '#13233d',
  deep: '#1f4a5c',
  sea: '#2f7f86',
  lamp: '#f5b92f',
  white: '#f1ead9',
  brick: '#cf4a2c',
  sky: '#a9c8cc',
  clay: '#e2a07c',
  moss: '#5d6b3a',
  black: '#181a1d',
};

/** The margin that every poster keeps. */
export const margin = 64;

/** The tooth of the paper, under everything that is printed on it. */
export function paper(sheet: Sheet): void {
  const tooth = sheet.filter(
    `<feTurbulence type="fractalNoise" baseFrequency="0.32" numOctaves="2" seed="9"/>
     <feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  0 1.8 0 0 -0.84"/>`,
  );
  sheet.wash('#000', `filter="${tooth}" opacity="0.08"`);
}

/** The studio's imprint: a dot and the text that the talks are about. */
export function imprint(
  sheet: Sheet,
  text: string,
  fill: string,
  side: 'left' | 'right' = 'left',
  y = sheet.height - margin,
): void {
  const size = 27;
  const width = sheet.measure(text, small).width * size;
  const x = side === 'left' ? sheet.left + margin : sheet.right - margin - width - 30;
  sheet.draw(circle(x + 9, y - 9.5, 9, fill), letters(text, small, size, x + 30, y, fill));
}
