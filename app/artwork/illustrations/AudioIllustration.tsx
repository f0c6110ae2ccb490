import type { StyleProp, ViewStyle } from 'react-native';
import { Drawing } from '@/platform/ui/drawing';
import type { Shape } from '@/platform/ui/drawing/types';

interface Props {
  size: number | string;
  style?: StyleProp<ViewStyle>;
}

const heights = [
  12, 20, 16, 28, 40, 30, 52, 44, 64, 36, 24, 40, 58, 74, 62, 86, 70, 48, 60, 38, 26, 44, 66, 84, 99, 80, 92,
  64, 46, 54, 34, 22, 36, 56, 70, 52, 78, 60, 42, 50, 30, 38, 22, 28, 14, 18,
];
const floor = 99;
const width = 4;
const distance = (312 - width) / (heights.length - 1);

const bar = (height: number, place: number) =>
  `M${(place * distance).toFixed(2)} ${floor - 2}v${4 - height}a2 2 0 0 1 ${width} 0v${height - 4}a2 2 0 0 1-${width} 0z`;

const wave: Shape[] = [
  {
    type: 'group',
    fillRule: 'nonzero',
    shapes: [
      {
        type: 'definitions',
        shapes: [
          {
            type: 'linearGradient',
            id: 'wave',
            shapes: [
              { type: 'stop', offset: '0%', stopColor: '#323232' },
              { type: 'stop', offset: '50%', stopColor: '#878787' },
              { type: 'stop', offset: '100%', stopColor: '#323232' },
            ],
          },
        ],
      },
      { type: 'path', d: heights.map(bar).join(''), fill: 'url(#wave)', fillRule: 'evenodd' },
    ],
  },
];

/** Uses the same gray in every church, since it is shown on the player's dark background. */
export default function AudioIllustration({ size, style }: Props) {
  return <Drawing width={size} height={size} viewBox="0 0 312 99" style={style} shapes={wave} />;
}
