// Building blocks of the two skeleton animations, in Lottie's JSON format.
import type { Animation } from '@/platform/ui/lottie/types';

export const frame = { width: 375, height: 642 };
const middle = [frame.width / 2, frame.height / 2, 0];

/** Four seconds. */
const lastFrame = 240;

export const still = (value: unknown) => ({ a: 0, k: value });

export const moving = (keyframes: object[]) => ({ a: 1, k: keyframes });

/** A gray of a light page as the dark page has it. */
export const onDark = (grey: number) => 1 - grey + 0.1;

export const greyOf = (value: number) => [value, value, value, 1];

type Handles = Record<'o' | 'i', { x: number; y: number }>;

export const gently: Handles = { o: { x: 0.333, y: 0 }, i: { x: 0.667, y: 1 } };
export const evenly: Handles = { o: { x: 0.167, y: 0.167 }, i: { x: 0.833, y: 0.833 } };

/** Opacities in percent, each with the frame that it is reached at. The first comes again at the end. */
export function opacities(steps: [frame: number, opacity: number][], { o, i }: Handles) {
  const handles = { o: { x: [o.x], y: [o.y] }, i: { x: [i.x], y: [i.y] } };
  const keyframes = steps.map(([t, opacity], place) => {
    const [, next] = steps[(place + 1) % steps.length]!;
    return { ...handles, t, s: [opacity], e: [next] };
  });
  return moving([...keyframes, { t: lastFrame }]);
}

/** How the picture behind a veil fades in and out, twice. */
export const pulse = () =>
  opacities(
    [
      [0, 60],
      [60, 0],
      [120, 60],
      [180, 0],
    ],
    gently,
  );

interface Place {
  o?: object;
  p?: object;
  a?: object;
  s?: object;
  r?: object;
}

const layer = (type: number, name: string, place: Place) => ({
  ddd: 0,
  ty: type,
  nm: name,
  sr: 1,
  ks: { o: still(100), r: still(0), p: still(middle), a: still(middle), s: still([100, 100, 100]), ...place },
  ao: 0,
  ip: 0,
  st: 0,
  bm: 0,
});

export const solidLayer = (name: string, color: string, place: Place = {}) => ({
  ...layer(1, name, place),
  sw: frame.width,
  sh: frame.height,
  sc: color,
});

export const shapeLayer = (name: string, shapes: object[], place: Place = {}) => ({
  ...layer(4, name, place),
  shapes,
});

export const group = (name: string, items: object[], place: Place = {}) => ({
  ty: 'gr',
  it: [
    ...items,
    {
      ty: 'tr',
      p: still([0, 0]),
      a: still([0, 0]),
      s: still([100, 100]),
      r: still(0),
      o: still(100),
      sk: still(0),
      sa: still(0),
      nm: 'Transform',
      ...place,
    },
  ],
  nm: name,
  bm: 0,
  hd: false,
});

type Point = [x: number, y: number];

/** A closed outline through the points, straight unless tangents bend it. */
export const outline = (points: Point[], tangents?: Record<'i' | 'o', Point[]>) => {
  const straight = points.map((): Point => [0, 0]);
  return { i: straight, o: straight, ...tangents, v: points, c: true };
};

/** Clockwise from the upper left corner, around the middle. */
export const cornersOf = (width: number, height: number): Point[] => [
  [-width / 2, -height / 2],
  [width / 2, -height / 2],
  [width / 2, height / 2],
  [-width / 2, height / 2],
];

export const path = (name: string, ks: object, ind = 0) => ({
  ty: 'sh',
  ind,
  ks: still(ks),
  nm: name,
  hd: false,
});

export const fill = (name: string, grey: number) => ({
  ty: 'fl',
  c: still(greyOf(grey)),
  o: still(100),
  r: 1,
  bm: 0,
  nm: name,
  hd: false,
});

/** The first layer lies over all others. Players write into a document, so no two share a part. */
export function documentOf(name: string, layers: object[], lastOfLayers = lastFrame): Animation {
  const document = {
    v: '5.4.4',
    fr: 60,
    ip: 0,
    op: lastFrame,
    w: frame.width,
    h: frame.height,
    ddd: 0,
    nm: name,
    assets: [],
    layers: layers.map((layer, place) => ({ ind: place + 1, op: lastOfLayers, ...layer })),
    markers: [],
  };
  return JSON.parse(JSON.stringify(document));
}
