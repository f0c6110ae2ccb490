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
import type { Path } from './paint';

const turned = (path: Path, degrees: number, x: number, y: number): Path => ({
  ...path,
  transform: `rotate(${degrees} ${x} ${y})`,
});

const row: Shape[] = [
  {
    ...lit('M-28-10h56a5 5 0 0 1 5 5v10a5 5 0 0 1-5 5h-56a5 5 0 0 1-5-5v-10a5 5 0 0 1 5-5z'),
    id: 'row',
  },
  {
    ...white(
      'M-27 0a6 6 0 0 1 12 0 6 6 0 0 1-12 0zM-21 0m-2.37-.43l1.45 1.45l3.27-3.53a.75 .75 0 0 1 1.1 1.02l-3.8 4.1a.75 .75 0 0 1-1.08 .02l-2-2a.75 .75 0 0 1 1.06-1.06z',
    ),
    id: 'check',
    fillRule: 'evenodd',
  },
  { ...white('M-7-2.5h28a2.5 2.5 0 0 1 0 5h-28a2.5 2.5 0 0 1 0-5z', 0.4), id: 'text' },
];

const rowAt = (x: number, y: number): Shape[] =>
  ['#row', '#check', '#text'].map(href => ({
    type: 'use',
    href,
    transform: `translate(${x} ${y}) rotate(27)`,
  }));

const definitions: Shape[] = [
  { type: 'definitions', shapes: row },
  { type: 'definitions', shapes: [shade('gift')] },
];

const shapes: Shape[] = [
  background(
    'M132 6c40 0 76 18 94 52 20 38 22 84 2 122-20 36-62 56-104 56-44 0-84-18-106-54C-4 146-2 96 18 62 40 26 84 6 132 6z',
  ),
  solidLine('M80 86c8 14 14 22 22 30'),
  solidLine('M54 152c10 8 18 11 28 12'),
  solidLine('M146 84c-1 12-4 22-9 30'),
  solidLine('M200 134c-6 14-14 22-26 26'),
  dottedLine('M202 204c-9 8-18 11-30 12'),
  turned(shaded(`M124 168${gift}`, 'gift'), -6, 124, 168),
  {
    type: 'group',
    shapes: [turned(lit(`M70 52${head}`), -12, 70, 52), turned(white(`M69 46${gear}`), -12, 69, 46)],
  },
  turned(lit(`M34 130${sheet}`), -16, 34, 130),
  turned(white(`M34 130${disc}`), -16, 34, 130),
  turned(white(`M34 130${fold}`, 0.4), -16, 34, 130),
  turned(lit(`M148 48${bookmark}`), 8, 148, 48),
  turned(lit(`M212 190${star}`), 16, 212, 190),
  ...rowAt(204, 94),
  { type: 'group', shapes: rowAt(192, 117) },
];

/** A gift, and what a profile gives: settings of one's own, downloads, bookmarks, giving. */
export default function ProfileFeaturesIllustration(props: GradientPictureProps) {
  return <GradientPicture {...props} viewBox="0 0 244 242" definitions={definitions} shapes={shapes} />;
}
