// Each case is a form that was opened with the same event, and what somebody else has made of the event meanwhile.
import type { EventFormValues } from './eventFields';
import { buildEventFormInitialValues } from './initialValues';
import { mergeEdit } from './mergeEdit';

type Values = Partial<EventFormValues>;

const on = (day: number, time: string) => `2027-03-${day}T${time}:00.000`;
const at = (day: number, start: string, end: string) => ({ start: on(day, start), end: on(day, end) });

const series: EventFormValues = {
  ...buildEventFormInitialValues({ groupId: 1, ownerId: 1, campusTimezone: 'Europe/Berlin' }),
  ...at(15, '12:00', '13:00'),
  name: 'Picnic',
  recurs: true,
  recurFreqModifier: ['MO'],
  checkinType: 'INSTANT',
  groupingId: 1,
  locationStreet: '1 Oak Street',
  locationCity: 'Halifax',
  checkinAnnouncementOpen: true,
  checkinAnnouncementBody: 'Bring a hat',
};
const once: EventFormValues = { ...series, recurs: false };
const later = at(15, '15:00', '16:00');
const monthly: Values = { recurFrequency: 'MD', recurFreqModifier: 15 };
const tuesday: Values = {
  ...at(16, '12:00', '13:00'),
  recurFreqModifier: ['TU'],
  applyChangesTo: 'THIS_AND_FUTURE_DATES',
};

test.each<[own: string, other: string, EventFormValues, { own: Values; other: Values; gives?: Values }]>([
  [
    'the name',
    'the times and the text',
    once,
    { own: { name: 'Lunch' }, other: { ...later, description: 'Hi' } },
  ],
  [
    'the date',
    'the times',
    once,
    { own: tuesday, other: later, gives: { ...at(16, '15:00', '16:00'), recurFreqModifier: ['MO'] } },
  ],
  [
    'the end',
    'the times',
    once,
    { own: { end: on(15, '14:00') }, other: later, gives: at(15, '12:00', '14:00') },
  ],
  [
    'the end',
    'that it takes all day',
    once,
    {
      own: { end: on(15, '14:00') },
      other: { start: on(15, '00:00'), end: '2027-03-15T23:59:59.999', allDay: true },
      gives: { ...at(15, '12:00', '14:00'), allDay: false },
    },
  ],
  [
    'that it takes all day',
    'its check-in',
    { ...once, checkinType: 'NONE' },
    { own: { allDay: true }, other: { checkinType: 'BASIC' }, gives: { checkinType: 'NONE' } },
  ],
  [
    'the interval',
    'the frequency',
    series,
    {
      own: { recurInterval: 4, applyChangesTo: 'THIS_AND_FUTURE_DATES' },
      other: monthly,
      gives: { recurFrequency: 'W', recurFreqModifier: ['MO'] },
    },
  ],
  [
    'the last day',
    'the frequency',
    series,
    { own: { recurEndDate: '2027-06-30', applyChangesTo: 'ALL_DATES' }, other: monthly },
  ],
  [
    'the name',
    'that it repeats',
    once,
    { own: { name: 'Lunch' }, other: { recurs: true }, gives: { applyChangesTo: 'ALL_DATES' } },
  ],
  [
    'the date',
    'that it repeats',
    once,
    {
      own: tuesday,
      other: { recurs: true },
      gives: { ...at(16, '12:00', '13:00'), recurFreqModifier: ['MO'], applyChangesTo: 'ONLY_THIS_DATE' },
    },
  ],
  [
    'the name on one date',
    'the rule',
    series,
    { own: { name: 'Lunch', applyChangesTo: 'ONLY_THIS_DATE' }, other: monthly },
  ],
  [
    'the group',
    'the grouping',
    once,
    { own: { groupId: 2 }, other: { groupingId: 3 }, gives: { groupingId: 1 } },
  ],
  ['the check-in type', 'the grouping', once, { own: { checkinType: 'BASIC' }, other: { groupingId: 3 } }],
  [
    'the street',
    'the town',
    once,
    {
      own: { locationStreet: '2 Elm Street' },
      other: { locationCity: 'Lunenburg' },
      gives: { locationCity: 'Halifax' },
    },
  ],
  [
    'the announcement',
    'that there is none',
    once,
    {
      own: { checkinAnnouncementBody: 'Bring two hats' },
      other: { checkinAnnouncementOpen: false, checkinAnnouncementBody: '' },
      gives: { checkinAnnouncementOpen: true },
    },
  ],
])('the user changes %s, and somebody else %s', (_own, _other, opened, { own, other, gives }) => {
  const current = { ...opened, ...other };
  const merged = mergeEdit({ opened, edited: { ...opened, ...own }, current });
  expect(merged).toEqual({ ...current, ...own, ...gives });
});
