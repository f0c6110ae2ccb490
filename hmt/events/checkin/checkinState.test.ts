import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import type { ModuleState } from '@/hmt/core/store/state';
import { createIndividualEventId, parseIndividualEventId } from './checkinIndividualEventModule';
import { checkinContactsActions, checkinContactsSelectors, checkinReducer } from './checkinState';
import {
  checkinSelectedEventsActions,
  checkinSelectedEventsSelectors,
  type SelectedEvents,
  selectedEventsReducer,
} from './selectedEvents';

const { selectEvent, deselectEvent, setIndividualEvents } = checkinSelectedEventsActions;

/** "8e9" is an event at nine, and "8a9" an assignment. */
function choiceOf(name: string): CheckinIndividualEvent {
  const [, number, kind, hour] = /(\d)([ea])(\d)/.exec(name)!;
  const [eventId, assignmentId] = kind === 'e' ? [Number(number), null] : [null, Number(number)];
  const ids = { individualId: 1, eventId, assignmentId };
  return {
    ...ids,
    id: createIndividualEventId(ids),
    start: `2026-03-08T0${hour}:00:00`,
  } as CheckinIndividualEvent;
}
const select = (name: string) => selectEvent(1, choiceOf(name));
const deselect = (name: string) => deselectEvent(1, choiceOf(name).id);

test.each([
  ['a second event at the same time replaces the first', [select('2e9'), select('3e9')], ['1:3:0']],
  ['an assignment may coincide', [select('2e9'), select('3a9')], ['1:2:0', '1:0:3']],
  ['an event leaves an assignment', [select('3a9'), select('2e9')], ['1:0:3', '1:2:0']],
  ['other times are free', [select('2e9'), select('3e8')], ['1:2:0', '1:3:0']],
  ['a choice is taken once', [select('2e9'), select('2e9')], ['1:2:0']],
  ['the last one takes the person along', [select('2e9'), deselect('2e9')], undefined],
  ['nothing is set', [select('2e9'), setIndividualEvents(1, undefined)], undefined],
])('selecting: %s', (_, actions, expected) => {
  const state = actions.reduce<SelectedEvents>(selectedEventsReducer, {});
  expect(state[1] && Object.keys(state[1])).toEqual(expected);
  expect(1 in state).toBe(expected !== undefined);
});

test('whoever is checked in has nothing to send', () => {
  const arrived = { ...choiceOf('2e9'), checkin: { isPrecheck: false, securityCode: '' } };
  const expected = { ...choiceOf('3e8'), checkin: { isPrecheck: true, securityCode: '' } };
  const selectedEvents = {
    1: { [arrived.id]: arrived },
    2: { [arrived.id]: arrived, [expected.id]: expected },
  };
  const state = { checkin: { selectedEvents } } as unknown as ModuleState;
  const { getAllSelectedEvents } = checkinSelectedEventsSelectors;
  expect(getAllSelectedEvents(true)(state)).toEqual({ 2: { [expected.id]: expected } });
  expect(getAllSelectedEvents()(state)).toBe(selectedEvents);
});

test.each([
  [[7], { 7: true, NONE: false }, ['7']],
  [[7, 7], { NONE: false }, []],
  [[7, 5, 'NONE'], { NONE: true }, []],
  [['NONE', 7], { 7: true, NONE: false }, ['7']],
  [['NONE', 'NONE'], {}, []],
])('pressing the recipients %j gives %j', (keys, contacts, selected) => {
  const checkin = keys
    .map(key => checkinContactsActions.toggleContact(key))
    .reduce(checkinReducer, undefined);
  const state = { checkin } as unknown as ModuleState;
  expect(checkinContactsSelectors.getContacts(state)).toEqual(contacts);
  expect(checkinContactsSelectors.getSelectedContacts(state)).toEqual(
    selected.map(individualId => ({ individualId })),
  );
});

test('a composite id gives its parts back', () => {
  expect(parseIndividualEventId('12:0:678')).toEqual({
    individualId: '12',
    eventId: null,
    assignmentId: '678',
  });
});
