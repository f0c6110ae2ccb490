import {
  formatPreferredTime,
  formatWeeklyTime,
  getInitialState,
  moveToWeekday,
  type PreferredTime,
  parsePreferredTime,
  positionTimesReducer,
  sortPreferredTimes,
  validateTimes,
} from './preferredTimes';

const time = (id: number | string, start: string, end: string): PreferredTime => ({
  id,
  positionId: 1,
  individualId: 1,
  categoryId: 0,
  start: `2027-03-${start}:00`,
  end: `2027-03-${end}:00`,
  isNew: typeof id === 'string' || undefined,
});

// The 7th is a Sunday.
const sunday = time(42, '07 18:00', '07 19:00');
const monday = time(7, '08 09:00', '08 10:00');

test.each([
  ['nothing', [], null],
  ['different times', [sunday, monday], null],
  ['the end at the start', [time(1, '08 09:00', '08 09:00')], 'Start time must be before the end time'],
  [
    'one of several that ends too early',
    [sunday, monday, time(1, '09 09:00', '09 08:00')],
    'Start times must be before the end times',
  ],
  // Midnight after a Sunday is on a Monday.
  ['an end at midnight', [time(1, '07 23:00', '08 00:00')], 'Start time must be before the end time'],
  [
    'the same start in another week',
    [monday, time(1, '15 09:00', '15 12:00')],
    'Looks like a preferred time you are trying to save already exists.',
  ],
])('validating %s', (_, times, message) => {
  expect(validateTimes(getInitialState(times).timesToUpdate)).toBe(message);
});

test('weeks begin on Sunday, both in the order and when a time is moved', () => {
  expect(sortPreferredTimes([monday, sunday])).toEqual([sunday, monday]);
  const move = (weekday: number) =>
    formatPreferredTime(moveToWeekday(parsePreferredTime(monday.start), weekday));
  expect([move(0), move(6)]).toEqual(['2027-03-07 09:00:00', '2027-03-13 09:00:00']);
});

test('a time is the campus’s if the service writes its offset, too', () =>
  // As the API client rewrites it. The phone is in Halifax.
  expect(formatWeeklyTime('2027-03-07T08:30:00.000+09:00')).toBe('7:08:30'));

test('a save that has failed halfway leaves only the rest to be sent', () => {
  const [added, other] = [time('b', '10 09:00', '10 10:00'), time('a', '11 09:00', '11 10:00')];
  let state = getInitialState([sunday, monday]);
  const run = (type: 'add' | 'delete', payload: PreferredTime) => {
    state = positionTimesReducer(state, { type: `@@positionTimes/${type}Time`, payload });
  };
  run('add', added);
  run('add', other);
  run('delete', sunday);
  expect(Object.keys(state.timesToUpdate)).toEqual(['7', 'b', 'a']);
  const created = { ...added, id: 50, isNew: undefined };
  const times = [{ sentId: 'b', time: created }];
  state = positionTimesReducer(state, {
    type: '@@positionTimes/saved',
    payload: { deletedIds: [42], times },
  });
  expect(state).toMatchObject({ timesToDelete: [], savedTimes: [created], isDirty: true });
  expect(Object.keys(state.timesToUpdate)).toEqual(['7', '50', 'a']);
  run('delete', other);
  run('delete', created);
  expect(state.timesToDelete).toEqual([50]);
});
