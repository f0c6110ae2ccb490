import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { lit, shade, shaded, useGradientColors, white } from './GradientPicture';
import { gear } from './objects';
import { paint } from './paint';

const movedBy = (x: number, y: number, shapes: Shape[]): Shape => ({
  type: 'group',
  transform: `translate(${x} ${y})`,
  shapes,
});

const pin = shaded(
  'M20 53C13 42 0 33 0 20a20 20 0 0 1 40 0c0 13-13 22-20 33zm7-33a7 7 0 1 0-14 0 7 7 0 1 0 14 0z',
  'pin',
);

const badge: Shape[] = [
  { ...lit('M-9.1 0a9.1 9.1 0 0 1 18.2 0 9.1 9.1 0 0 1-18.2 0z'), stroke: '#EDEDED', strokeWidth: 1.74 },
  { ...white(`M0 0${gear}`), transform: 'scale(.4)' },
];

const marker: Shape[] = [
  { type: 'definitions', shapes: [shade('pin')] },
  {
    type: 'group',
    stroke: 'none',
    strokeWidth: 1,
    fill: 'none',
    fillRule: 'evenodd',
    shapes: [movedBy(-24, -29, [movedBy(-24, -29, [movedBy(48, 58, [pin, movedBy(36.5, 46, badge)])])])],
  },
];

export default function MarkerPinLocationIllustration({ appPrimaryColor }: { appPrimaryColor: string }) {
  return <Drawing width={48} height={58} shapes={paint(marker, useGradientColors(appPrimaryColor))} />;
}
