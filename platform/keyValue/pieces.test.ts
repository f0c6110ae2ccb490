import { cut, cutLike, pieceOf } from './pieces';

const long = Array.from({ length: 20_000 }, (_, line) => `line ${line}`).join('\n');
const at = (place: number, removed: number, added: string) =>
  long.slice(0, place) + added + long.slice(place + removed);

test.each([
  ['nothing', long, 0],
  ['a letter in the middle', at(100_000, 1, 'X'), 1],
  ['the first letter', at(0, 1, 'X'), 1],
  ['a text that got longer', at(100_000, 0, 'some more'), 1],
  ['a text that got shorter', at(100_000, 500, ''), 1],
  ['a text between two pieces', at(cut(long).cuts[3]!, 0, 'between'), 1],
  ['more at the end', `${long}…`, 1],
  ['a whole piece less', at(50_000, 30_000, ''), 3],
  ['two distant places', at(10, 1, 'X').replace('line 19999', 'the end'), 10],
])('after a change of %s only the pieces around it differ', (_, text, most) => {
  const before = cut(long);
  const now = cutLike(before, text)!;
  const changed = now.end - now.first;
  expect(changed).toBeLessThanOrEqual(most);

  const pieces = before.cuts.slice(1).map((_, index) => pieceOf(before, index));
  for (let index = now.first; index < now.end; index += 1) pieces[index] = pieceOf(now, index);
  expect(pieces.join('') === text).toBe(true);
  expect(now.cuts.slice(1).map((_, index) => pieceOf(now, index))).toEqual(pieces);
});

test.each([
  ['much more text', at(100_000, 0, long)],
  ['more after a text without end', `${long}${long}`],
])('%s is cut anew', (_, text) => {
  expect(cutLike(cut(long), text)).toBeUndefined();
});

test('an empty text is one piece, and can grow', () => {
  expect(cut('').cuts).toEqual([0, 0]);
  expect(cutLike(cut(''), 'grown')).toEqual({ text: 'grown', cuts: [0, 5], first: 0, end: 1 });
});
