import { ordinalize } from './ordinalize';

test('ordinals', () => {
  const numbers = [1, 2, 3, 4, 11, 12, 13, 21, 101, 112];
  expect(numbers.map(ordinalize).join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 101st 112th');
});
