// Lottie skeleton shown while a list loads: cards that light up from bottom to top, above a moving highlight.

import { Colors } from '@/app/design/tokens/colors';
import type { Animation } from '@/platform/ui/lottie/types';
import { layerWithBooks } from './bookkeeping';
import {
  cornersOf,
  documentOf,
  evenly,
  fill,
  frame,
  greyOf,
  group,
  moving,
  onDark,
  opacities,
  outline,
  path,
  pulse,
  shapeLayer,
  solidLayer,
  still,
} from './document';

interface Look {
  shadow: number;
  header: number;
  card: number;
  sweep: number;
  backdrop: string;
}

const light: Look = {
  shadow: 0,
  header: 0.902000038297,
  card: 1,
  sweep: 0.969,
  backdrop: Colors.GREY_LIGHT_500,
};

const dark: Look = {
  shadow: onDark(light.shadow),
  header: onDark(light.header),
  card: 28 / 255,
  sweep: 0.1,
  backdrop: Colors.BLACK,
};

const wave = [100, 80, 60, 40, 20, 40, 60, 80];
const waveFrames = [0, 29, 60, 90, 120, 150, 180, 210];

function dropShadow(grey: number) {
  const properties = [
    { type: 2, name: 'Shadow Color', value: greyOf(grey) },
    { type: 0, name: 'Opacity', value: 63.75 },
    { type: 0, name: 'Direction', value: 180 },
    { type: 0, name: 'Distance', value: 1 },
    { type: 0, name: 'Softness', value: 4 },
    { type: 7, name: 'Shadow Only', value: 0 },
  ].map(({ type, name, value }, place) => ({
    ty: type,
    nm: name,
    mn: `ADBE Drop Shadow-000${place + 1}`,
    ix: place + 1,
    v: { ...still(value), ix: place + 1 },
  }));
  return { ty: 25, nm: 'Drop Shadow', np: 8, mn: 'ADBE Drop Shadow', ix: 1, en: 1, ef: properties };
}

/** Cards are counted from the top; each lights up before the one above it. */
function cardLayer(card: number, colors: Look) {
  const behind = 5 - card;
  const steps = waveFrames.map((at, step): [number, number] => [
    at,
    wave[(step - behind + wave.length) % wave.length]!,
  ]);
  const shape = group(
    'Group 1',
    [path('Path 1', outline(cornersOf(359, 72))), fill('Fill 2', colors.card), fill('Fill 1', colors.shadow)],
    { p: still([frame.width / 2, 260]) },
  );
  const place = {
    o: opacities(steps, evenly),
    p: still([frame.width / 2, frame.height / 2 + (card - 1) * 80, 0]),
  };
  const name = `List idle template 3 Outlines${card > 1 ? ` ${card}` : ''}`;
  return { ...shapeLayer(name, [shape], place), ef: [dropShadow(colors.shadow)] };
}

/** Rests at the left, crosses the page in half a second, and is back at once. */
function sweep() {
  const rest = [-198.266, 3.426];
  const end = [-652.266, 3.426];
  const straight = [0, 0];
  const bent = [-75.667, 0];
  const cross = (t: number) => [
    { t, s: rest, e: end, to: bent, ti: straight, ...evenly },
    { t: t + 30, s: end, e: rest, to: straight, ti: bent, ...evenly },
  ];
  return moving([
    ...cross(30),
    { t: 61, s: rest, e: rest, to: straight, ti: straight, ...evenly },
    ...cross(150),
    { t: 181 },
  ]);
}

/** Where along the band it is how solid. */
const bandStops = [
  [0, 0],
  [0.2, 0.5],
  [0.4, 1],
  [0.5, 1],
  [0.6, 1],
  [0.8, 0.5],
  [1, 0],
] as const;

function bandLayer({ card, sweep: grey }: Look) {
  const stops = [...bandStops.flatMap(([at]) => [at, grey, grey, grey]), ...bandStops.flat()];
  const band = group(
    'Rectangle 1',
    [
      {
        ty: 'rc',
        d: 1,
        s: still([94.469, 496.852]),
        p: still([0, 0]),
        r: still(0),
        nm: 'Rectangle Path 1',
        hd: false,
      },
      {
        ty: 'st',
        c: still(greyOf(card)),
        o: still(100),
        w: still(0),
        lc: 1,
        lj: 1,
        ml: 4,
        bm: 0,
        nm: 'Stroke 1',
        hd: false,
      },
      {
        ty: 'gf',
        o: still(100),
        r: 1,
        bm: 0,
        g: { p: bandStops.length, k: { ...still(stops), ix: 9 } },
        s: still([-47.332, 0.025]),
        e: still([47.09, 0.211]),
        t: 1,
        nm: 'Gradient Fill 1',
        hd: false,
      },
    ],
    { p: sweep(), s: still([100, 150]), r: still(45) },
  );
  return shapeLayer('Shape Layer 1', [band], {
    p: still([-457, 204, 0]),
    a: still([0, 0, 0]),
    s: still([-169.796, 227.145, 100]),
  });
}

function headerLayer({ header }: Look) {
  const corners = cornersOf(frame.width, 210);
  const shape = group('Group 1', [path('Path 1', outline(corners.reverse())), fill('Fill 1', header)], {
    p: still([frame.width / 2, 105]),
  });
  return shapeLayer('List idle template 1 Outlines', [shape]);
}

export function listSkeletonAnimation(isDark: boolean): Animation {
  const colors = isDark ? dark : light;
  const layers = [
    ...[5, 4, 3, 2, 1].map(card => cardLayer(card, colors)),
    bandLayer(colors),
    solidLayer('White Solid 2', colors.backdrop, { o: pulse() }),
    headerLayer(colors),
    solidLayer('White Solid 3', colors.backdrop),
  ];
  return documentOf('List idle template 1', layers.map(layerWithBooks));
}
