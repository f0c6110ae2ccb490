import { coalesceStatuses } from './listMeta';
import { getSectionListSections } from './sections';

const events = [
  { id: 1, start: '2024-03-05', month: 'March' },
  { id: 2, start: '2024-04-01', month: 'April' },
  { id: 3, start: '2024-03-20', month: 'March' },
];

test.each([
  ['in the given order', undefined, ['March 1 3', 'April 2']],
  ['from the latest on', { sortPath: 'start', order: 'desc' } as const, ['April 2', 'March 3 1']],
  ['by several fields', { sortPath: ['month', 'start'] } as const, ['April 2', 'March 1 3']],
  ['by a comparison', (a: { id: number }, b: { id: number }) => b.id - a.id, ['March 3 1', 'April 2']],
])('records are grouped by title %s', (_, sort, expected) => {
  const given = [...events];
  const sections = getSectionListSections(
    given,
    ({ month }) => month,
    ({ id }) => id,
    sort,
  );
  expect(sections.map(({ title, data }) => [title, ...data].join(' '))).toEqual(expected);
  expect(sections.map(({ index }) => index)).toEqual([0, 1]);
  expect(given).toEqual(events);
});

test.each([
  [[], 'SUCCESS'],
  [['SUCCESS', 'FAILURE', 'REFRESHING'], 'REFRESHING'],
  [['LOADING_NEXT', 'NOT_STARTED', 'LOADING'], 'NOT_STARTED'],
] as const)('of %j the most pressing status is %s', (statuses, expected) => {
  expect(coalesceStatuses(...statuses)).toBe(expected);
});
