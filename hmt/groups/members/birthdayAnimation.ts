// A birthday cake with a flickering candle and confetti, in Lottie's JSON format.
import type { Animation } from '@/platform/ui/lottie/types';

type Point = [x: number, y: number];
type Keyframe = [frame: number, value: number[]];

const SIZE = 100;
const LAST_FRAME = 60;

const colors = {
  plate: [1, 0.95, 0.82, 1],
  cake: [0.93, 0.36, 0.45, 1],
  icing: [1, 1, 1, 1],
  candle: [0.07, 0.45, 0.74, 1],
  flame: [1, 0.67, 0, 1],
};

const still = (k: unknown) => ({ a: 0, k });

const ease = { o: { x: [0.33], y: [0] }, i: { x: [0.67], y: [1] } };
const moving = (keyframes: Keyframe[]) => ({ a: 1, k: keyframes.map(([t, s]) => ({ t, s, ...ease })) });

/** Shapes lie around the point, which they also grow from. */
const layer = (name: string, at: Point, shapes: object[], changes: Record<string, object> = {}) => ({
  ty: 4,
  nm: name,
  ddd: 0,
  sr: 1,
  ao: 0,
  bm: 0,
  st: 0,
  ip: 0,
  op: LAST_FRAME,
  ks: {
    o: still(100),
    r: still(0),
    p: still([...at, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
    ...changes,
  },
  shapes: [{ ty: 'gr', nm: name, it: [...shapes, groupPlace] }],
});

const groupPlace = {
  ty: 'tr',
  p: still([0, 0]),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
};

const fill = (color: number[]) => ({ ty: 'fl', c: still(color), o: still(100), r: 1 });
const ellipse = (width: number, height = width) => ({
  ty: 'el',
  s: still([width, height]),
  p: still([0, 0]),
});
const bar = (width: number, height: number, r: number) => ({
  ty: 'rc',
  s: still([width, height]),
  p: still([0, 0]),
  r: still(r),
});

const flicker = moving([
  [0, [100, 100, 100]],
  [15, [84, 116, 100]],
  [30, [104, 92, 100]],
  [45, [88, 112, 100]],
  [LAST_FRAME, [100, 100, 100]],
]);

const confettiColors = [colors.cake, colors.candle, colors.flame];

/** Flies up from behind the cake, and fades away. */
function confetti(index: number) {
  const angle = Math.PI * (1.1 + index * 0.16);
  const start = index * 4;
  const target = [50 + 40 * Math.cos(angle), 52 + 40 * Math.sin(angle), 0];
  return layer('Confetti', [50, 52], [ellipse(6), fill(confettiColors[index % 3]!)], {
    p: moving([
      [start, [50, 52, 0]],
      [start + 30, target],
    ]),
    o: moving([
      [start, [100]],
      [start + 20, [100]],
      [start + 32, [0]],
    ]),
  });
}

/** The first layer lies over all others. */
const layers = [
  layer('Flame', [50, 30], [ellipse(7, 11), fill(colors.flame)], { s: flicker }),
  layer('Candle', [50, 43], [bar(5, 16, 1), fill(colors.candle)]),
  layer('Icing', [50, 55], [bar(46, 10, 5), fill(colors.icing)]),
  layer('Cake', [50, 65], [bar(46, 26, 5), fill(colors.cake)]),
  ...Array.from({ length: 6 }, (_, index) => confetti(index)),
  layer('Plate', [50, 50], [ellipse(SIZE), fill(colors.plate)]),
];

export const birthdayAnimation: Animation = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: LAST_FRAME,
  w: SIZE,
  h: SIZE,
  assets: [],
  layers: layers.map((layer, place) => ({ ...layer, ind: place + 1 })),
};
