import type { ViewNode } from '@/phones/types';
import { breakLines } from './measureText';

const createNode = (tag: number, name: string, props = {}, children: ViewNode[] = []): ViewNode => ({
  tag,
  name,
  props,
  children,
  instance: {},
});

const createText = (text: string, style: object) =>
  createNode(2, 'RCTText', style, [createNode(1, 'RCTRawText', { text })]);

// The widths are Chromium's, for the same fonts.
test.each([
  ['400', 131.7],
  ['700', 134.2],
])('a text of weight %s is as wide as in a browser', (fontWeight, width) => {
  const [line] = breakLines(createText('Service at Harbour', { fontSize: 16, fontWeight }), 'android', 500);
  expect(line!.width).toBeCloseTo(width, 0);
});

test('breaks lines between words, and words that are wider than the line', () => {
  const lines = breakLines(createText('A churchwarden reads\nit', { fontSize: 20 }), 'android', 100);
  expect(lines.map(({ runs }) => runs.map(({ text }) => text).join(''))).toEqual([
    'A ',
    'churchwar',
    'den reads\n',
    'it',
  ]);
});
