// Base for illustrations with one large object, filled with a gradient of the church's color.

import { useIllustrationTint } from '@/app/artwork/tint';
import { getColorForGradient } from '@/app/design/tokens/colorMath';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { type Path, paint } from './paint';

export interface GradientPictureProps {
  appPrimaryColor: string;
  size?: number | string;
}

export const lit = (d: string): Path => ({ type: 'path', d, fill: 'light' });

export const white = (d: string, fillOpacity?: number): Path => ({
  type: 'path',
  d,
  fill: 'white',
  fillRule: 'nonzero',
  fillOpacity,
});

export const background = (d: string): Path => ({ type: 'path', d, fill: 'background' });

export const shaded = (d: string, gradient: string, transform?: string): Path => ({
  type: 'path',
  d,
  fill: `url(#${gradient})`,
  fillRule: 'nonzero',
  transform,
});

const connector = { type: 'path', stroke: 'light', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export const solidLine = (d: string): Path => ({ ...connector, d, strokeWidth: 4, opacity: 0.3 });

export const dottedLine = (d: string): Path => ({
  ...connector,
  d,
  strokeWidth: 3,
  strokeDasharray: '1,7',
  opacity: 0.5,
});

/** From the light end, which the upper part of the shape keeps, towards the dark one. */
export const shade = (id: string, start = '42.322%', end = '148.667%'): Shape => ({
  type: 'linearGradient',
  id,
  x1: '50%',
  y1: start,
  x2: '50%',
  y2: end,
  shapes: [
    { type: 'stop', offset: '0%', stopColor: 'light' },
    { type: 'stop', offset: '100%', stopColor: 'dark' },
  ],
});

export const useGradientColors = (appPrimaryColor: string) => {
  const { lighten, darken } = getColorForGradient(appPrimaryColor);
  return { light: lighten, dark: darken, background: useIllustrationTint(appPrimaryColor) };
};

interface Props extends GradientPictureProps {
  viewBox: string;
  definitions: Shape[];
  shapes: Shape[];
}

export function GradientPicture({ appPrimaryColor, size = '100%', viewBox, definitions, shapes }: Props) {
  const colors = useGradientColors(appPrimaryColor);
  const allShapes: Shape[] = [...definitions, { type: 'group', fill: 'none', fillRule: 'evenodd', shapes }];
  return <Drawing width={size} height={size} viewBox={viewBox} shapes={paint(allShapes, colors)} />;
}
