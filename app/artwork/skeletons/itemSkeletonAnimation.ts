// Lottie skeleton shown while an item loads: a page of gray bars that fades in and out, above moving dashes.

import { Colors } from '@/app/design/tokens/colors';
import type { Animation } from '@/platform/ui/lottie/types';
import {
  cornersOf,
  documentOf,
  evenly,
  fill,
  frame,
  group,
  moving,
  onDark,
  outline,
  path,
  pulse,
  shapeLayer,
  solidLayer,
  still,
} from './document';

const light = {
  separator: 0.851000019148,
  block: 0.952999997606,
  darkDash: 0.8,
  sheet: 1,
  lightDash: 0.969000004787,
};

type Greys = typeof light;

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

const box = (left: number, top: number, width: number, height: number): Box => ({ left, top, width, height });

/** Each has a slit below it that the dashes show through. */
const bars = [
  box(265, 106, 28, 7),
  box(24, 312, 32, 7),
  box(24, 288, 327, 7),
  box(24, 264, 327, 7),
  box(24, 240, 327, 7),
  box(24, 22, 84, 15),
  box(24, 345, 194, 15),
  box(24, 162, 194, 15),
  box(24, 216, 327, 7),
  box(80, 106, 28, 7),
];

const hairlines = [box(0, 128.5, 375, 1), box(188, 57, 1, 72), box(0, 56.5, 375, 1)];

const circles = [
  [94, 87],
  [279, 86],
];

const middleOf = ({ left, top, width, height }: Box) => [left + width / 2, top + height / 2];

const painted = (shape: Box, grey: number) => ({
  shape: outline(cornersOf(shape.width, shape.height)),
  at: middleOf(shape),
  grey,
});

const radius = 14;
/** How far a curve's handles reach for a quarter of the circle. */
const reach = 7.732;

const circle = outline(
  [
    [0, -radius],
    [radius, 0],
    [0, radius],
    [-radius, 0],
  ],
  {
    i: [
      [-reach, 0],
      [0, -reach],
      [reach, 0],
      [0, reach],
    ],
    o: [
      [reach, 0],
      [0, reach],
      [-reach, 0],
      [0, -reach],
    ],
  },
);

/** Round the other way than the slits, which so become holes. */
const sheetOutline = outline(cornersOf(frame.width, frame.height).reverse());

function slitBelow({ left, top, width, height }: Box) {
  const [x, y] = [left + width / 2 - frame.width / 2, top + height + 0.5 - frame.height / 2];
  return outline(cornersOf(width, 1).map(([dx, dy]) => [x + dx, y + dy]));
}

function blocks({ block, separator, sheet }: Greys) {
  const shapes = [
    ...circles.map(at => ({ shape: circle, at, grey: block })),
    ...hairlines.map(line => painted(line, separator)),
    ...bars.map(bar => painted(bar, block)),
  ].map(({ shape, at, grey }, place) =>
    group(`Group ${place + 1}`, [path('Path 1', shape), fill('Fill 1', grey)], { p: still(at) }),
  );
  const outlines = [sheetOutline, ...bars.map(slitBelow)];
  const sheetGroup = group(
    `Group ${shapes.length + 1}`,
    [
      ...outlines.map((shape, place) => path(`Path ${place + 1}`, shape, place)),
      { ty: 'mm', mm: 1, nm: 'Merge Paths 1', hd: false },
      fill('Fill 1', sheet),
    ],
    { p: still([frame.width / 2, frame.height / 2]) },
  );
  return [...shapes, sheetGroup];
}

const rowLength = 981;
const rowHeight = 10;

type Dash = [start: number, length: number];

const every = (distance: number, start: number, length: number): Dash[] =>
  Array.from({ length: Math.ceil((rowLength - start) / distance) }, (_, place) => {
    const from = start + place * distance;
    return [from, Math.min(length, rowLength - from)];
  });

/** The light dashes of each row; what is between them is dark. */
const rows: { top: number; dashes: Dash[] }[] = [
  { top: 0, dashes: [82, 245, 409, 572, 736, 899].map(start => [start, 82]) },
  { top: 76, dashes: every(82, 41, 41) },
  { top: 140, dashes: every(327, 51, 72) },
  { top: 186, dashes: every(327, 10, 72) },
  { top: 210, dashes: every(327, 147, 118) },
  { top: 234, dashes: every(327, 187, 101) },
  { top: 259, dashes: every(327, 51, 112) },
  { top: 282, dashes: [0, 82, 245, 327, 409, 572, 654, 736, 899].map(start => [start, 41]) },
  { top: 324, dashes: every(327, 163, 164) },
];

function dashes({ lightDash, darkDash }: Greys) {
  const painting = rows.flatMap(({ top, dashes }) => {
    const ends = [0, ...dashes.map(([start, length]) => start + length)];
    const gaps = ends.map((end, place): Dash => [end, (dashes[place]?.[0] ?? rowLength) - end]);
    const inRow = (grey: number) => (dash: Dash) => painted(box(dash[0], top, dash[1], rowHeight), grey);
    return [...dashes.map(inRow(lightDash)), ...gaps.filter(([, length]) => length > 0).map(inRow(darkDash))];
  });
  return painting.map(({ shape, at, grey }, place) =>
    group(`Group ${place + 1}`, [path('Path 1', shape), fill('Fill 1', grey)], { p: still(at) }),
  );
}

const slide = () =>
  moving([
    { t: 0, s: [514.5, 199, 0], e: [-138.5, 199, 0], to: [-108.833, 0, 0], ti: [108.833, 0, 0], ...evenly },
    { t: 240 },
  ]);

export function itemSkeletonAnimation(dark: boolean): Animation {
  const greys = dark
    ? (Object.fromEntries(Object.entries(light).map(([role, grey]) => [role, onDark(grey)])) as Greys)
    : light;
  const layers = [
    solidLayer('White Solid 2', dark ? Colors.BLUE_GREY_DARK_325 : Colors.GREY_LIGHT_500, { o: pulse() }),
    shapeLayer('UI-layer Outlines', blocks(greys)),
    shapeLayer('shell-lines Outlines', dashes(greys), { a: still([490.5, 167, 0]), p: slide() }),
    solidLayer('White Solid 1', '#f7f7f7'),
  ];
  return documentOf('Comp 1', layers, 242);
}
