import type { IndividualServingPreference } from '@/hmt/core/apiTypes/serving';
import { getServingAvailabilityLabel } from './servingAvailability';

test.each<[IndividualServingPreference, number[] | null, string]>([
  ['UNLIMITED', [2], 'As often as needed'],
  ['WEEKS_OF_MONTH', null, 'None'],
  ['WEEKS_OF_MONTH', [], 'None'],
  ['WEEKS_OF_MONTH', [2], '2nd week'],
  ['WEEKS_OF_MONTH', [3, 1], '3rd, 1st weeks'],
  ['WEEKS_OF_MONTH', [1, 2, 3, 4, 5], 'Every Week'],
  ['WEEKS_PER_MONTH', [1], 'Up to 1 week'],
  ['WEEKS_PER_MONTH', [4], 'Up to 4 weeks'],
  ['WEEKS_PER_MONTH', [], ''],
  ['WEEKS_PER_MONTH', null, ''],
])('%s with %j reads "%s"', (type, preference, label) => {
  expect(getServingAvailabilityLabel(preference, type)).toBe(label);
});
