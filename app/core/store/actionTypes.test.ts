import { numberToMonth } from '@/app/core/months';
import { Actions, rootsActionTypes } from './actionTypes';

test('each action type is its own name, and a name in two sets is one type', () => {
  expect(Object.keys(Actions)).toHaveLength(110);
  expect(Object.values(Actions)).toEqual(Object.keys(Actions));
  expect(rootsActionTypes.NETWORK_STATUS_CHANGE).toBe(Actions.NETWORK_STATUS_CHANGE);
});

test.each([
  [1, 'JANUARY'],
  [12, 'DECEMBER'],
  ['3', 'MARCH'],
  [0, undefined],
  [13, undefined],
  [2.5, undefined],
])('month number %s is %s', (number, month) => expect(numberToMonth(number)).toBe(month));
