import type { Shape } from '@/platform/ui/drawing/types';
import { background, GradientPicture, type GradientPictureProps, shade, shaded } from './GradientPicture';
import { pin } from './objects';

/** The ground under a pin: three rings, one above the other. */
const ripple = (cx: number, cy: number, width: number): Shape[] =>
  [
    { share: 1, opacity: 0.2 },
    { share: 0.68, opacity: 0.5 },
    { share: 0.36, opacity: 0.8 },
  ].map(({ share, opacity }) => ({
    type: 'ellipse',
    cx,
    cy: cy - (1 - share) * width * 0.08,
    rx: width * share,
    ry: width * share * 0.28,
    fill: 'light',
    opacity,
  }));

const definitions: Shape[] = [
  { type: 'definitions', shapes: [shade('bell', '43.082%', '146.228%'), shade('large'), shade('small')] },
];

const shapes: Shape[] = [
  background(
    'M136 8c42-4 82 16 100 50 18 36 20 78 0 112-22 38-68 58-112 56-44-2-84-14-106-48C-2 146 0 100 20 66 44 28 90 12 136 8z',
  ),
  ...ripple(128, 188, 62),
  shaded(
    'M128 190c-16-25-48-50-48-88a48 48 0 0 1 96 0c0 38-32 63-48 88zM146 102a18 18 0 1 0-36 0 18 18 0 1 0 36 0z',
    'large',
  ),
  ...ripple(50, 160, 30),
  shaded(`M50 125${pin}`, 'small'),
  shaded(
    'M206 38a18 18 0 0 1 18 18c0 12 2 18 6 24a4 4 0 0 1-3 6h-42a4 4 0 0 1-3-6c4-6 6-12 6-24a18 18 0 0 1 18-18zm-8 52h16a8 8 0 0 1-16 0z' +
      'M223.22 30.44a32.5 32.5 0 0 1 14.57 20.8 1.5 1.5 0 0 1-2.93.63 29.5 29.5 0 0 0-13.23-18.89 1.5 1.5 0 0 1 1.59-2.54zm-49.01 20.8a32.5 32.5 0 0 1 14.57-20.8 1.5 1.5 0 0 1 1.59 2.54 29.5 29.5 0 0 0-13.23 18.89 1.5 1.5 0 0 1-2.93-.63z',
    'bell',
    'rotate(14 206 64)',
  ),
];

export default function LocationPermissionIllustration(props: GradientPictureProps) {
  return <GradientPicture {...props} viewBox="0 0 256 235" definitions={definitions} shapes={shapes} />;
}
