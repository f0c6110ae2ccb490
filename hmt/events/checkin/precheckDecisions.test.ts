import type { CheckinIndividualEvent, PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { createIndividualEventId } from './checkinIndividualEventModule';
import { findNextScreen, listPrechecks } from './precheckDecisions';
import { mergeSelection, type SelectedEvents } from './selectedEvents';

/**
 * "1e9" is the first person's event at nine, and "1e90" another one at that time. An "!" follows where they are checked in,
 * and a "?" where they will be.
 */
function choiceOf(name: string): CheckinIndividualEvent {
  const [, person, event, hour, mark] = /(\d)e((\d)\d?)(.?)/.exec(name)!;
  const ids = { individualId: Number(person), eventId: Number(event), assignmentId: null };
  return {
    ...ids,
    id: createIndividualEventId(ids),
    start: `2026-03-08T0${hour}:00:00`,
    ...(mark && { checkin: { isPrecheck: mark === '?', securityCode: '' } }),
  } as CheckinIndividualEvent;
}

const select = (names: string[]) =>
  names.map(choiceOf).reduce<SelectedEvents>((all, choice) => {
    all[choice.individualId] = { ...all[choice.individualId], [choice.id]: choice };
    return all;
  }, {});

test.each<[string, string[], string[], string[], string[]]>([
  ['what is selected', ['1e9'], [], [], ['1e9']],
  ['nothing, if the last one was unselected', [], ['1e9?'], ['1e9?'], []],
  ['no arrivals', ['1e9!', '2e9'], ['1e9!'], ['1e9!'], ['2e9']],
  ['what another phone has sent since', ['1e9'], ['1e8?'], ['1e8?', '2e9?'], ['1e9', '2e9']],
  ['nothing that is over, or was cancelled on another phone', ['1e8?', '2e9'], ['1e8?'], [], ['2e9']],
  ['nobody whose barcode was scanned meanwhile', ['1e8?', '2e9'], ['1e8?'], ['1e8!'], ['2e9']],
  ['the user’s room, not that of another phone', ['1e9'], ['1e91?'], ['1e92?'], ['1e9']],
  ['another phone’s new room, if the user kept the old one', ['1e9?'], ['1e9?'], ['1e91?'], ['1e91']],
  ['no second room for somebody who has arrived', ['1e9'], [], ['1e91!'], []],
])('a pre-check holds %s', (_, selected, known, current, sent) => {
  const merged = mergeSelection(select(selected), select(known), select(current));
  expect(listPrechecks(merged).map(({ individualId, eventId }) => `${individualId}e${eventId}`)).toEqual(
    sent,
  );
});

test.each<[string, Partial<PrecheckResult>[], string]>([
  ['nothing', [], 'CheckinFamily'],
  ['a refusal', [choiceOf('1e9?'), { errors: ['Full'] }], 'CheckinFamily'],
  ['a child to bring', [choiceOf('1e9!'), choiceOf('2e9?')], 'CheckinPrecheckSuccess'],
  [
    'a label to print',
    [{ assignmentId: 1, assignment: { shouldPrintCheckinLabel: true } as never }],
    'CheckinPrecheckSuccess',
  ],
  ['arrivals alone', [choiceOf('1e9!')], 'CheckinSuccess'],
])('an answer with %s leads to its screen', (_, results, screen) => {
  expect(findNextScreen(results as PrecheckResult[])).toBe(screen);
});
