import type { EventFormValues } from './eventFields';
import { buildEventFormInitialValues } from './initialValues';
import { getFollowingValues, getGroupCheckin } from './interlocks';

/** Days of May 2027. The 10th is a Monday. */
const may = (day: number, time: string) => `2027-05-${String(day).padStart(2, '0')}T${time}:00.000`;

const base = buildEventFormInitialValues({ campusTimezone: 'Europe/Berlin', groupId: 1 });
const walk: EventFormValues = {
  ...base,
  start: may(10, '10:00'),
  end: may(10, '11:00'),
  recurs: true,
  recurInterval: 4,
  recurFreqModifier: ['MO', 'WE', 'FR'],
  checkinType: 'INSTANT',
  groupingId: 1,
};
const once = {
  ...walk,
  recurs: false,
  recurInterval: 1,
  recurFreqModifier: ['MO'],
} satisfies EventFormValues;
const weekend: EventFormValues = {
  ...once,
  start: may(7, '18:00'),
  end: may(9, '14:00'),
  recurFreqModifier: ['FR'],
};
const party = { ...once, start: may(8, '21:00'), end: may(9, '01:00') };
const untilMidnight = { ...once, start: may(8, '23:00'), end: may(9, '00:00') };
const fromMidnight = { ...untilMidnight, start: may(8, '00:00') };

type Changes = Partial<EventFormValues>;
const onlyOnce = { applyChangesTo: 'ONLY_THIS_DATE' } as const;

test.each<[string, EventFormValues, Changes, Changes]>([
  ['a start after the end', walk, { start: may(10, '12:00') }, { end: may(10, '13:00') }],
  ['a start late in the day', walk, { start: may(10, '23:30') }, { end: '2027-05-10T23:59:59.999' }],
  ['a start before the end', walk, { start: may(10, '10:30') }, {}],
  ['an end before the start', walk, { end: may(10, '09:00') }, {}],
  ['another day of one date', walk, { start: may(11, '10:00') }, { end: may(11, '11:00'), ...onlyOnce }],
  [
    'another day of a new event',
    once,
    { start: may(11, '10:00') },
    { end: may(11, '11:00'), recurFreqModifier: ['TU'], applyChangesTo: 'THIS_AND_FUTURE_DATES' },
  ],
  [
    'another day of a new event with chosen days',
    { ...once, recurFreqModifier: ['MO', 'WE', 'FR'] },
    { start: may(17, '10:00') },
    { end: may(17, '11:00') },
  ],
  ['another time of a weekend', weekend, { start: may(7, '18:30') }, {}],
  ['another end of a weekend', weekend, { end: may(9, '09:00') }, {}],
  ['a party that ends sooner', party, { end: may(9, '23:30') }, { end: may(8, '23:30') }],
  ['a party that begins after midnight', party, { start: may(8, '00:30') }, { end: may(8, '01:00') }],
  ['an end before midnight', untilMidnight, { end: may(9, '23:30') }, { end: may(8, '23:30') }],
  ['24 hours that end sooner', fromMidnight, { end: may(9, '17:00') }, { end: may(8, '17:00') }],
  [
    'a daily event',
    walk,
    { recurFrequency: 'D' },
    { recurInterval: 2, applyChangesTo: 'THIS_AND_FUTURE_DATES' },
  ],
  ['a last day', walk, { recurEndDate: '2027-06-30' }, { applyChangesTo: 'ALL_DATES' }],
  ['an all-day event', walk, { allDay: true }, { checkinType: 'NONE' }],
  ['no name', walk, { name: '' }, {}],
])('%s', (_, opened, changes, expected) => {
  const { applyChangesTo, ...following } = getFollowingValues(opened, { ...opened, ...changes }, opened);
  const { applyChangesTo: scope, ...others } = expected;
  expect(following).toEqual(others);
  if (scope) expect(applyChangesTo).toBe(scope);
});

test.each<[string, EventFormValues, Changes]>([
  ['the day of a weekend', weekend, { start: may(14, '18:00') }],
  ['the end of a party', party, { end: may(9, '23:30') }],
  ['the start of a party', party, { start: may(8, '00:30') }],
  ['the end of 24 hours', fromMidnight, { end: may(9, '17:00') }],
  ['the frequency', walk, { recurFrequency: 'MD' }],
  ['all day', walk, { allDay: true }],
  ['the group', walk, { groupId: 2, checkinType: 'NONE', groupingId: 0 }],
])('%s can be changed back', (_, opened, changes) => {
  const change = (before: EventFormValues, changed: Changes) => {
    const now = { ...before, ...changed };
    return { ...now, ...getFollowingValues(before, now, opened) };
  };
  const [name] = Object.keys(changes) as (keyof EventFormValues)[];
  const there = change(opened, changes);
  expect(change(there, { [name!]: opened[name!] })).toEqual(opened);
});

const group = {
  groupings: [{ id: 1 }, { id: 2 }],
  canAddGroupings: false,
  isPossible: true,
  isNewGroup: true,
};

test.each<[string, object, string, number]>([
  ['has its grouping', {}, 'INSTANT', 1],
  ['has only another one', { groupings: [{ id: 2 }] }, 'INSTANT', 2],
  ['has others', { groupings: [{ id: 2 }, { id: 3 }] }, 'INSTANT', 0],
  ['may have some', { groupings: undefined }, 'INSTANT', 1],
  ['can get some', { groupings: [], canAddGroupings: true }, 'INSTANT', 0],
  ['can’t have any', { groupings: [] }, 'NONE', 1],
  ['is at a campus without check-in', { isPossible: false }, 'NONE', 1],
  ['was at such a campus before', { isPossible: false, isNewGroup: false }, 'INSTANT', 1],
])('check-in in a group that %s', (_, known, checkinType, groupingId) =>
  expect(getGroupCheckin(walk, { ...group, ...known })).toEqual({ checkinType, groupingId }),
);
