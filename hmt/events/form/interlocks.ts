// Fields that follow others. Nothing changes until the user changes something, so that an event opens as it is stored.
import { useEffect, useRef } from 'react';
import { CheckinCheckinType } from '@/hmt/core/apiTypes/checkin';
import { useFormStore, useFormValues } from '@/lib/forms/hooks';
import { getEnabledScopes, type Timing, timingFields } from './changeScope';
import {
  addToClock,
  getDay,
  getDaysBetween,
  getEndOfDay,
  getEndOfLastDay,
  getMinutesBetween,
  withDay,
} from './clockTimes';
import type { EventFormValues, FrequencyModifier } from './eventFields';
import {
  getDefaultFrequencyModifier,
  getRecurrenceIntervalMeta,
  serializeFrequencyModifier,
} from './recurrenceRules';

const { None } = CheckinCheckinType;

const linkedFields = [
  ...timingFields,
  'allDay',
  'groupId',
  'checkinType',
  'groupingId',
  'applyChangesTo',
] as const;
type Linked = Pick<EventFormValues, (typeof linkedFields)[number]>;

/** Only of an event that is shorter than a day, or that goes from one midnight to the next. */
const isPastMidnight = ({ start, end }: Timing) =>
  getDay(start) < getDay(end) &&
  (end < addToClock(start, { days: 1 }) || getEndOfLastDay(start, end) === getEndOfDay(start));

/** The form has no field for the end's day. */
function getEnd(before: Linked, now: Linked, opened: Linked): string {
  const days = getDaysBetween(before.start, now.start);
  const end = days ? addToClock(now.end, { days }) : now.end;
  if (isPastMidnight(opened)) {
    const sameDay = withDay(end, now.start);
    return sameDay <= now.start ? addToClock(sameDay, { days: 1 }) : sameDay;
  }
  const hasPassedEnd = now.start !== before.start && before.start <= before.end && now.start > end;
  if (!hasPassedEnd) return end;
  const minutes = getMinutesBetween(before.start, before.end);
  return [getEndOfDay(now.start), addToClock(now.start, { minutes })].sort()[0]!;
}

/** An all-day event has no check-in, and another group may have none. Whoever changes that back gets it back. */
function getCheckin(before: Linked, now: Linked, opened: Linked) {
  const { checkinType, groupingId } = now;
  if (now.allDay) return { checkinType: before.allDay ? checkinType : None, groupingId };
  const hasGroupAgain = now.groupId !== before.groupId && now.groupId === opened.groupId;
  const isAgain = checkinType === None && (before.allDay || hasGroupAgain);
  return {
    checkinType: isAgain ? opened.checkinType : checkinType,
    groupingId: hasGroupAgain ? opened.groupingId : groupingId,
  };
}

/** Whether the user has left the days as the date suggests them. */
function isSuggested({ start, recurFrequency, recurFreqModifier: modifier }: Linked): boolean {
  const suggested = getDefaultFrequencyModifier(start, recurFrequency, modifier) ?? modifier;
  const serialize = (days: FrequencyModifier) =>
    serializeFrequencyModifier({ recurFrequency, modifier: days });
  return serialize(suggested) === serialize(modifier);
}

/** One date of a series can move to another day while the others keep theirs. */
function getRule(before: Linked, now: Linked, opened: Linked) {
  const { start, recurFrequency: frequency, recurInterval, recurFreqModifier: modifier } = now;
  const isNewFrequency = frequency !== before.recurFrequency;
  const isNewDay = getDay(start) !== getDay(before.start);
  if (!isNewFrequency && (opened.recurs || !isNewDay || !isSuggested(before))) return {};
  if (opened.recurs && frequency === opened.recurFrequency) {
    return { recurInterval: opened.recurInterval, recurFreqModifier: opened.recurFreqModifier };
  }
  const [largestInterval] = getRecurrenceIntervalMeta(frequency);
  return {
    recurInterval: Math.min(recurInterval, largestInterval),
    recurFreqModifier: getDefaultFrequencyModifier(start, frequency, modifier) ?? modifier,
  };
}

/** The dates that an edit applies to, if there is only one choice. */
function getScope(before: Linked, now: Linked, opened: Linked) {
  const scopes = getEnabledScopes(opened, now);
  if (scopes.join() === getEnabledScopes(opened, before).join()) return now.applyChangesTo;
  return scopes.length === 1 ? scopes[0]! : null;
}

/** What follows from a change of the form, in which `opened` are its first values. */
export function getFollowingValues(before: Linked, now: Linked, opened: Linked): Partial<Linked> {
  const next = {
    ...now,
    ...getCheckin(before, now, opened),
    ...getRule(before, now, opened),
    end: getEnd(before, now, opened),
  };
  next.applyChangesTo = getScope(before, next, opened);
  return Object.fromEntries(
    Object.entries(next).filter(([name, value]) => value !== now[name as keyof Linked]),
  );
}

/** Renders nothing. */
export function SyncEventFields() {
  const form = useFormStore<EventFormValues>();
  const now: Linked = useFormValues<EventFormValues, keyof Linked>(linkedFields);
  const before = useRef(now);
  useEffect(() => {
    const changes = getFollowingValues(before.current, now, form.initialValues);
    before.current = { ...now, ...changes };
    for (const [name, value] of Object.entries(changes)) void form.setValue(name, value);
  });
  return null;
}

/** What is known of a group's check-in. */
interface GroupCheckin {
  /** Absent while it isn't known which the group has. */
  groupings?: readonly { id: number }[];
  canAddGroupings: boolean;
  /** Whether its campus has check-in. */
  isPossible: boolean;
  /** Whether the event has belonged to another group. */
  isNewGroup: boolean;
}

/** An event's attendance grouping is one of its group's. Without any, it has no check-in. */
export function getGroupCheckin(
  { checkinType, groupingId }: Pick<EventFormValues, 'checkinType' | 'groupingId'>,
  { groupings, canAddGroupings, isPossible, isNewGroup }: GroupCheckin,
): Pick<EventFormValues, 'checkinType' | 'groupingId'> {
  if (checkinType === None) return { checkinType, groupingId };
  const isWithout = groupings?.length === 0 && !canAddGroupings;
  if (isWithout || (isNewGroup && !isPossible)) return { checkinType: None, groupingId };
  if (!groupings || groupings.some(({ id }) => id === groupingId)) return { checkinType, groupingId };
  return { checkinType, groupingId: groupings.length === 1 ? groupings[0]!.id : 0 };
}

export function useSyncGroupCheckin(group: GroupCheckin) {
  const form = useFormStore<EventFormValues>();
  const { checkinType, groupingId } = useFormValues<EventFormValues, 'checkinType' | 'groupingId'>(
    checkinFields,
  );
  const next = getGroupCheckin({ checkinType, groupingId }, group);
  useEffect(() => {
    if (next.checkinType !== checkinType) void form.setValue('checkinType', next.checkinType);
    if (next.groupingId !== groupingId) void form.setValue('groupingId', next.groupingId);
  }, [form, checkinType, groupingId, next.checkinType, next.groupingId]);
}

const checkinFields = ['checkinType', 'groupingId'] as const;
