// Looping Lottie animation of four equalizer bars.

import { getRGBFromHex } from '@/app/design/tokens/colorMath';
import type { Animation } from '@/platform/ui/lottie/types';
import { mediaColors } from './mediaColors';

const side = 24;
const barWidth = 2.5;
const distance = 5;
const framesPerStep = 14;

/** Each ends as it begins. */
const heights = [
  [6, 14, 8, 16, 10, 6],
  [18, 8, 14, 6, 12, 18],
  [10, 16, 6, 18, 8, 10],
  [7, 11, 16, 7, 13, 7],
];

const lastFrame = (heights[0]!.length - 1) * framesPerStep;

const still = (value: unknown) => ({ a: 0, k: value });
const gently = { i: { x: [0.4, 0.4], y: [1, 1] }, o: { x: [0.6, 0.6], y: [0, 0] } };

const { r, g, b } = getRGBFromHex(mediaColors.glyph);

const barOf = (steps: number[], place: number) => ({
  ty: 4,
  ind: place + 1,
  ip: 0,
  op: lastFrame,
  st: 0,
  ks: {
    o: still(100),
    r: still(0),
    p: still([side / 2 + (place - (heights.length - 1) / 2) * distance, side / 2, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        {
          ty: 'rc',
          p: still([0, 0]),
          r: still(barWidth / 2),
          s: {
            a: 1,
            k: steps.map((height, step) => ({ t: step * framesPerStep, s: [barWidth, height], ...gently })),
          },
        },
        { ty: 'fl', c: still([r, g, b, 1]), o: still(100) },
        { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
      ],
    },
  ],
});

export const nowPlayingBars: Animation = {
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: lastFrame,
  w: side,
  h: side,
  assets: [],
  layers: heights.map(barOf),
};
