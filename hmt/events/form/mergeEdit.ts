// Lays what the user has changed on top of the event as it is by now.
import { getChanges } from '@/lib/forms/getChanges';
import { getEnabledScopes } from './changeScope';
import { addToClock, getDaysBetween } from './clockTimes';
import type { EventFormKey, EventFormValues } from './eventFields';

const rule = ['recurs', 'recurFrequency', 'recurInterval', 'recurFreqModifier'] as const;
const address = ['locationName', 'locationStreet', 'locationCity', 'locationState', 'locationZip'] as const;
const announcement = [
  'checkinAnnouncementOpen',
  'checkinAnnouncementTitle',
  'checkinAnnouncementBody',
] as const;

/** With a change of one of the first fields go all of the second: one's street and another's town make no address. */
const companions: readonly (readonly [changed: readonly EventFormKey[], sent: readonly EventFormKey[]])[] = [
  [rule, rule],
  [address, address],
  [announcement, announcement],
  [['groupId'], ['checkinType', 'groupingId']],
  [['allDay'], ['checkinType']],
];

interface Edit {
  /** What the form began with. */
  opened: EventFormValues;
  edited: EventFormValues;
  /** What it would begin with now. */
  current: EventFormValues;
}

/** Start and end are one choice. Another day alone keeps the times that the event has by now. */
function getTimes({ opened, edited, current }: Edit) {
  const days = getDaysBetween(opened.start, edited.start);
  const move = ({ start, end, allDay }: EventFormValues, by: number) => ({
    start: addToClock(start, { days: by }),
    end: addToClock(end, { days: by }),
    allDay,
  });
  const hasNewTimes = Object.keys(getChanges(move(opened, days), move(edited, 0))).length > 0;
  return hasNewTimes ? move(edited, 0) : move(current, days);
}

export function mergeEdit(edit: Edit): EventFormValues {
  const { opened, edited, current } = edit;
  const changes = getChanges(opened, edited);
  // The form keeps a rule in step with the date even if the event doesn't repeat.
  if (!opened.recurs && !edited.recurs) for (const name of rule) delete changes[name];
  const sent = companions.flatMap(([changed, others]) =>
    changed.some(name => name in changes) ? others : [],
  );
  const merged = {
    ...current,
    ...changes,
    ...Object.fromEntries(sent.map(name => [name, edited[name]])),
    ...getTimes(edit),
  };
  // Nobody was asked for the dates to change if the event has only become a series since.
  const scopes = getEnabledScopes(current, merged);
  const isAnswered = merged.applyChangesTo && scopes.includes(merged.applyChangesTo);
  return current.recurs && !isAnswered ? { ...merged, applyChangesTo: scopes.at(-1)! } : merged;
}
