import { chunkArray } from './chunkArray';

test('the last piece can be shorter', () => {
  expect(chunkArray([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
});
