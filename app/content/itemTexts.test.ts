import { formatAddress } from './address';
import { formatEventSubtitle } from './eventText';
import { getRelatedItemsType, getSortedFutureEvents, sortRelatedEvents } from './item/related/relatedContent';

test.each([
  [
    { street: '1 Wharf St', city: 'Port Merrin', state: 'NS', zip: 'B0J' },
    '1 Wharf St \nPort Merrin, NS B0J',
  ],
  [{ city: 'Port Merrin', zip: 'B0J' }, 'Port Merrin B0J'],
  [{ state: 'NS' }, ', NS'],
  [{}, ''],
])('%j reads as %j', (address, text) => {
  expect(formatAddress(address)).toBe(text);
});

test.each([
  ['2026-03-01T09:05:00', false, 'Sunday 9:05 AM'],
  ['2026-03-01T09:05:00Z', false, 'Sunday 5:05 AM'],
  [Date.UTC(2026, 2, 1, 17, 0), 0, 'Sunday 1:00 PM'],
  ['2026-03-01T00:00:00Z', true, 'Sunday, All day event'],
  [null, true, null],
  ['soon', false, null],
])('an event at %s reads as %3$j', (start, isAllDay, text) => {
  expect(formatEventSubtitle(start, isAllDay)).toBe(text);
});

const property = (type: string, data: unknown = {}) => ({ type, bos: JSON.stringify(data) });
const event = (name: string, start_time?: string, all_day = false) => ({
  name,
  properties: [property('timeframe', { start_time, all_day })],
});
const talk = { properties: [property('audio')] };
const film = { properties: [property('audio'), property('video')] };

test.each([
  ['events', [talk], 'EVENT'],
  ['default', [event('Tea'), event('Walk')], 'EVENT'],
  ['default', [], 'EVENT'],
  ['default', [talk, talk], 'AUDIO'],
  ['default', [talk, film], 'DEFAULT'],
  ['default', [talk, {}], 'DEFAULT'],
])('beside an item in a list of %s, %j count as %s', (type, items, kind) => {
  expect(getRelatedItemsType({ type }, items)).toBe(kind);
});

test('tomorrow’s all-day event is still to come this evening, when its day has begun in UTC', () => {
  const market = event('Market', '2026-03-02T00:00:00Z', true);
  expect(getSortedFutureEvents([market], Date.parse('2026-03-01T21:00:00-04:00'))).toEqual([market]);
});

test('of the related events those to come are offered, the soonest first', () => {
  const events = [
    event('some day'),
    event('tomorrow', '2026-03-02T12:00:00Z'),
    event('a minute ago', '2026-03-01T11:59:00Z'),
    event('now', '2026-03-01T12:00:00Z'),
    { name: 'damaged', properties: [{ type: 'timeframe', bos: '{' }] },
  ];
  const namesOf = (items: typeof events) => items.map(({ name }) => name);
  const now = Date.parse('2026-03-01T12:00:00Z');
  expect(namesOf(getSortedFutureEvents(events, now))).toEqual(['now', 'tomorrow']);
  expect(namesOf(sortRelatedEvents(events))).toEqual([
    'a minute ago',
    'now',
    'tomorrow',
    'some day',
    'damaged',
  ]);
});
