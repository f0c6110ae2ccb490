import type { Shape } from '@/platform/ui/drawing/types';
import {
  background,
  dottedLine,
  GradientPicture,
  type GradientPictureProps,
  lit,
  shade,
  shaded,
  solidLine,
  white,
} from './GradientPicture';
import { bookmark, disc, fold, gear, gift, head, sheet, star } from './objects';

const definitions: Shape[] = [{ type: 'definitions', shapes: [shade('gift')] }];

const shapes: Shape[] = [
  background(
    'M118 8c44-6 92 16 110 56 16 36 16 84-4 122-20 40-64 62-108 60-42-2-86-22-104-62C-4 146 0 96 22 60 42 28 78 13 118 8z',
  ),
  lit(`M48 92${sheet}`),
  white(`M48 92${disc}`),
  white(`M48 92${fold}`, 0.4),
  solidLine('M50 130c2 20 10 32 24 38'),
  dottedLine('M40 204c10 10 22 15 36 16'),
  lit(`M30 190${star}M214 196${star}`),
  shaded(`M123 176${gift}`, 'gift', 'rotate(6 123 176)'),
  {
    type: 'group',
    shapes: [
      lit(`M123 62${head}`),
      { type: 'group', fillRule: 'nonzero', shapes: [white(`M122 56${gear}`)] },
      solidLine('M123 106v22'),
    ],
  },
  { type: 'group', shapes: [solidLine('M198 124c-2 22-10 34-24 42'), lit(`M198 92${bookmark}`)] },
  dottedLine('M204 210c-8 8-18 12-30 13'),
];

/** A gift, and what a profile gives: downloads, settings of one's own, bookmarks. */
export default function ProfileFeaturesNoGivingIllustration(props: GradientPictureProps) {
  return <GradientPicture {...props} viewBox="0 0 246 253" definitions={definitions} shapes={shapes} />;
}
