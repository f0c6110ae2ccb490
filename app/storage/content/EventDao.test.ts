import { featureFlags } from '@/app/core/config/flags';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { event, events } from '@/server/content/source';
import { startWithContent } from './content.fake';
import { EventDao } from './EventDao';

const now = new Date('2026-03-04T12:00:00Z');
const seconds = (time: string) => Date.parse(time) / 1000;
const dates = idOf('meadow', 'list', 'Dates');
const others = idOf('meadow', 'list', 'Other dates');

const dao = new EventDao();
const namesAt = async (time: string, ...rest: [limit?: number]) =>
  (await dao.getAllNextEvents([dates, others], seconds(time), ...rest)).map(({ name }) => name);

function startWithDates(end = '2026-03-08T05:00:00Z') {
  const tabs = [
    events('Dates', {}, [
      event('Clocks change', '2026-03-08', {}),
      event('Breakfast', '2026-03-08 08:00 to 10:00', {}),
      event('Bells', '2026-03-08 08:00 to 09:00', {}),
    ]),
    events('Other dates', {}, [event('Dinner', '2026-03-08 19:00 to 21:00', {})]),
  ];
  const file = contentFile(
    { ...meadow, home: undefined, tabs },
    {
      now,
      timeZone: 'America/Halifax',
      change: rows => Object.assign(rows.events[0]!, { end_time: seconds(end) }),
    },
  );
  startWithContent(file);
}

beforeEach(() => startWithDates());
afterEach(() => jest.restoreAllMocks());

test('what lasts all day reads here as in UTC, on the day when clocks change too', async () => {
  expect(await dao.getAllNextEvents([dates], 0, 2)).toMatchObject([
    { start_time: seconds('2026-03-08T00:00:00-04:00'), end_time: seconds('2026-03-08T05:00:00-03:00') },
    { start_time: seconds('2026-03-08T08:00:00-03:00'), end_time: seconds('2026-03-08T10:00:00-03:00') },
  ]);
});

test('events of several lists come in their order, without those that are over', async () => {
  expect(await namesAt('2026-03-07T12:00:00Z')).toEqual(['Clocks change', 'Breakfast', 'Bells', 'Dinner']);
  expect(await namesAt('2026-03-07T12:00:00Z', 2)).toEqual(['Clocks change', 'Breakfast']);
  expect(await namesAt('2026-03-08T09:30:00-03:00')).toEqual(['Clocks change', 'Breakfast', 'Dinner']);
});

test('what lasts all day comes after what began the evening before, which UTC has on the same day', async () => {
  const both = [event('Market', '2026-03-08', {}), event('Concert', '2026-03-07 21:00 to 23:00', {})];
  const tabs = [events('Dates', {}, both)];
  startWithContent(contentFile({ ...meadow, home: undefined, tabs }, { now, timeZone: 'America/Halifax' }));
  expect(await namesAt('2026-03-07T12:00:00Z')).toEqual(['Concert', 'Market']);
});

test.each([
  [true, ['Clocks change', 'Dinner']],
  [false, ['Dinner']],
])('with the all-day rule %s, the list at noon is %s', async (isOn, expected) => {
  jest.spyOn(featureFlags, 'FIX_SEARCH_DATE_FOR_ALL_DAY_EVENTS').mockReturnValue(isOn);
  expect(await namesAt('2026-03-08T12:00:00-03:00')).toEqual(expected);
});

test.each([
  ['on the evening of its last day', '2026-03-10T23:30', true],
  ['a day later', '2026-03-11T00:30', false],
])('an all-day event from Sunday to Tuesday is listed %s: %s', async (_, time, isListed) => {
  startWithDates('2026-03-10T00:00:00Z');
  expect((await namesAt(time)).includes('Clocks change')).toBe(isListed);
});

test('without content it rejects', async () => {
  startWithContent(Buffer.from('<!doctype html>'));
  await expect(dao.getAllNextEvents([dates], 0)).rejects.toThrow("The events can't be read");
});
