// Base for line illustrations in the church's color: white fills, tinted accents and a round badge.

import { getColorForIllustration } from '@/app/design/tokens/colorMath';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { type Path, paint } from './paint';

export interface OutlinePictureProps {
  appPrimaryColor: string;
  size: number | string;
}

type Fill = 'white' | 'tint' | 'none';

export const filled = (d: string, fill: Fill): Path => ({ type: 'path', d, fill });

export const outlined = (d: string, fill: Fill = 'none'): Path => ({
  ...filled(d, fill),
  stroke: 'primary',
  strokeWidth: 2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0z`;

export const badge = (x: number, y: number, fill: Fill = 'white') => outlined(circle(x, y, 21), fill);

interface Props extends OutlinePictureProps {
  viewBox: string;
  shapes: Shape[];
}

export function OutlinePicture({ appPrimaryColor, size, viewBox, shapes }: Props) {
  const colors = { primary: appPrimaryColor, tint: getColorForIllustration(appPrimaryColor).lighten };
  const group: Shape = { type: 'group', fill: 'none', fillRule: 'evenodd', shapes };
  return <Drawing width={size} height={size} viewBox={viewBox} shapes={paint([group], colors)} />;
}
