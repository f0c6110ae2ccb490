import { place, type Rect } from './place';
import type { Placement } from './types';

const window = { width: 390, height: 844 };
const box = { width: 200, height: 40 };

const inTheMiddle: Rect = { x: 180, y: 400, width: 30, height: 20 };
const upperRight: Rect = { x: 350, y: 10, width: 30, height: 20 };

test.each<[Placement, string, Rect, ReturnType<typeof place>]>([
  ['top', 'a button in the middle', inTheMiddle, { placement: 'top', x: 95, y: 350, tip: 100 }],
  ['bottom', 'a button in the middle', inTheMiddle, { placement: 'bottom', x: 95, y: 430, tip: 100 }],
  ['bottom', 'a button in the corner', upperRight, { placement: 'bottom', x: 182, y: 40, tip: 183 }],
  ['left', 'a button in the corner', upperRight, { placement: 'left', x: 140, y: 8, tip: 12 }],
  ['top', 'one without room above', upperRight, { placement: 'bottom', x: 182, y: 40, tip: 183 }],
  ['right', 'one without room beside', upperRight, { placement: 'left', x: 140, y: 8, tip: 12 }],
])('wanted %s of %s', (wanted, _, anchor, expected) => {
  expect(place(wanted, anchor, box, window)).toEqual(expected);
});

test('a box larger than the window begins at its edge', () => {
  const { x, y } = place('bottom', inTheMiddle, { width: 500, height: 900 }, window);
  expect([x, y]).toEqual([8, 8]);
});
