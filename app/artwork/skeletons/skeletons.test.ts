import { itemSkeletonAnimation } from './itemSkeletonAnimation';
import { listSkeletonAnimation } from './listSkeletonAnimation';

type Layer = {
  nm: string;
  op: number;
  sc?: string;
  ks: { o: { k: { t: number; s?: number[] }[] } };
  shapes: { it: { ty: string; c?: { k: number[] } }[] }[];
};

const layersOf = (animation: { layers: object[] }) => animation.layers as Layer[];

const greysOf = (layer: Layer | undefined) => [
  ...new Set(layer?.shapes.flatMap(({ it }) => it.flatMap(({ c }) => (c ? Number(c.k[0]?.toFixed(3)) : [])))),
];

const opacityAt = (layer: Layer | undefined) => layer?.ks.o.k.flatMap(({ t, s }) => (s ? [[t, s[0]]] : []));

test.each([
  [false, '#F7F7F8', [0.953, 0.851, 1], [0.969, 0.8]],
  [true, '#1C1C1E', [0.147, 0.249, 0.1], [0.131, 0.3]],
])('an item on its way, dark: %s', (dark, veil, blocks, dashes) => {
  const [top, page, rows, base] = layersOf(itemSkeletonAnimation(dark));
  expect([top?.sc, base?.sc]).toEqual([veil, '#f7f7f7']);
  expect(greysOf(page)).toEqual(blocks);
  expect(greysOf(rows)).toEqual(dashes);
  expect(rows?.shapes).toHaveLength(95);
  expect(opacityAt(top)).toEqual([
    [0, 60],
    [60, 0],
    [120, 60],
    [180, 0],
  ]);
});

test.each([
  [false, '#F7F7F8', [1, 0], 0.902],
  [true, '#000000', [0.11, 1.1], 0.198],
])('a list on its way, dark: %s', (dark, backdrop, card, header) => {
  const layers = layersOf(listSkeletonAnimation(dark));
  expect([layers[6]?.sc, layers[8]?.sc]).toEqual([backdrop, backdrop]);
  expect(greysOf(layers[0])).toEqual(card);
  expect(greysOf(layers[7])).toEqual([header]);
  const brightest = layers
    .slice(0, 5)
    .map(layer => opacityAt(layer)?.find(([, opacity]) => opacity === 100)?.[0]);
  expect(brightest).toEqual([0, 29, 60, 90, 120]);
});

test.each([
  ['an item', itemSkeletonAnimation],
  ['a list', listSkeletonAnimation],
])('two animations of %s share nothing that a player could write into', (_, make) => {
  const first = make(false);
  const second = make(false);
  expect(second).toEqual(first);
  const parts = (value: unknown): unknown[] =>
    value && typeof value === 'object' ? [value, ...Object.values(value).flatMap(parts)] : [];
  const all = [...parts(first), ...parts(second)];
  expect(new Set(all).size).toBe(all.length);
});
