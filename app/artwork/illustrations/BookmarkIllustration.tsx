import { colorWithAlpha } from '@/app/design/tokens/colorMath';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';
import { paint } from './paint';

interface Props {
  appPrimaryColor: string;
  size: number | string;
}

const body =
  'M58 34h46a8 8 0 0 0-8 8v69a2 2 0 0 1-3.2 1.6L73 97.5l-19.8 15.1A2 2 0 0 1 50 111V42a8 8 0 0 1 8-8z';

const line = {
  stroke: '#ABABAB',
  strokeWidth: 2.2,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const picture: Shape = {
  type: 'group',
  fill: 'none',
  fillRule: 'evenodd',
  shapes: [
    {
      type: 'path',
      d: 'M62 22c32-8 64 8 72 38 7 30-8 58-38 69-32 11-66 2-80-26C2 76 8 46 30 32c10-6 20-7 32-10z',
      fill: '#000',
      fillOpacity: 0.04,
    },
    {
      type: 'path',
      d: 'M86 6c30 2 52 22 57 50 5 30-12 56-40 68-30 12-62 4-78-22C10 76 14 44 36 24 50 11 68 5 86 6z',
      stroke: 'translucent',
      strokeWidth: 2,
    },
    { type: 'path', d: body, fill: '#FFF' },
    { type: 'path', d: 'M96 54V42a8 8 0 0 1 16 0v10a2 2 0 0 1-2 2z', fill: '#FFF', ...line },
    { type: 'path', d: body, ...line },
    { type: 'rect', x: 51, y: 52, width: 44, height: 2.2, rx: 1.1, fill: 'translucent' },
  ],
};

export default function BookmarkIllustration({ appPrimaryColor, size }: Props) {
  const colors = { translucent: colorWithAlpha(appPrimaryColor, 0.4) };
  return <Drawing width={size} height={size} viewBox="0 0 150 144" shapes={paint([picture], colors)} />;
}
