import type { CheckinIndividualEvent, PrecheckResult } from '@/hmt/core/apiTypes/checkinRecords';
import { createIndividualEventId } from './checkinIndividualEventModule';
import { findNextScreen, planPrecheck } from './precheckDecisions';
import type { SelectedEvents } from './selectedEvents';

/** "1e9" is the first person's event at nine; an "!" follows where they are checked in, and a "?" where they will be. */
function choiceOf(name: string): CheckinIndividualEvent {
  const [, person, hour, mark] = /(\d)e(\d)(.?)/.exec(name)!;
  const ids = { individualId: Number(person), eventId: Number(hour), assignmentId: null };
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
  ['no arrivals', ['1e9!', '2e9'], [], [], ['2e9']],
  ['what another phone has sent since', ['1e9'], ['1e8?'], ['1e8?', '2e9?'], ['1e9', '2e9']],
])('a pre-check holds %s', (_, selected, known, current, sent) => {
  const { precheck } = planPrecheck(select(selected), known.map(choiceOf), current.map(choiceOf));
  expect(precheck.map(({ individualId, eventId }) => `${individualId}e${eventId}`)).toEqual(sent);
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
