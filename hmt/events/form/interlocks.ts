// Fields that follow others. Nothing changes until the user changes something, so that an event opens as it is stored.
import { useEffect, useEffectEvent, useRef } from 'react';
import { CheckinCheckinType } from '@/hmt/core/apiTypes/checkin';
import { onFormValueChange } from '@/hmt/kit/forms/hooks';
import { useApplyChangesDisabledValues } from './changeScope';
import { addToClock, getDay, getEndOfDay, getMinutesBetween, withDay } from './clockTimes';
import { useEventField } from './eventFields';
import { getDefaultFrequencyModifier, getRecurrenceIntervalMeta } from './recurrenceRules';

const { None, Basic } = CheckinCheckinType;

/** Runs after a render in which one of the watched values has changed, and gets what they were. */
function useSyncEffect<Watched extends readonly unknown[]>(
  run: (previous: Watched) => void,
  watched: readonly [...Watched],
): void {
  const last = useRef(watched);
  const sync = useEffectEvent((previous: readonly [...Watched]) => run(previous as unknown as Watched));
  useEffect(() => {
    const previous = last.current;
    if (watched.every((value, index) => Object.is(value, previous[index]))) return;
    last.current = watched;
    sync(previous);
  });
}

/** An all-day event has no check-in. */
function useOnAllDayChange() {
  const { value: allDay } = useEventField('allDay');
  const checkinType = useEventField('checkinType');
  useSyncEffect(() => {
    if (checkinType.value !== None) void checkinType.setValue(allDay ? None : Basic);
  }, [allDay]);
}

function useOnNameChange() {
  const { value: name } = useEventField('name');
  const checkinType = useEventField('checkinType');
  useSyncEffect(() => {
    if (name === '') void onFormValueChange(checkinType, None);
  }, [name]);
}

/** The end stays on the day of the start. */
function useOnStartDateChange() {
  const { value: start } = useEventField('start');
  const end = useEventField('end');
  useSyncEffect(() => {
    if (getDay(start) !== getDay(end.value)) void onFormValueChange(end, withDay(end.value, start));
  }, [start]);
}

/** A start after the end takes the end along, as far as the day allows. */
function useOnStartTimeChange() {
  const { value: start } = useEventField('start');
  const end = useEventField('end');
  useSyncEffect(
    ([previousStart]) => {
      if (start <= end.value) return;
      const minutes = getMinutesBetween(previousStart, end.value);
      const [earlier] = [getEndOfDay(start), addToClock(start, { minutes })].sort();
      void onFormValueChange(end, earlier!);
    },
    [start],
  );
}

/** A new time alone leaves the days of the series. */
export function useOnFreqModifierDayChange() {
  const { value: start } = useEventField('start');
  const { value: frequency } = useEventField('recurFrequency');
  const modifier = useEventField('recurFreqModifier');
  useSyncEffect(() => {
    const suggested = getDefaultFrequencyModifier(start, frequency, modifier.value);
    if (suggested !== null) void onFormValueChange(modifier, suggested);
  }, [getDay(start), frequency]);
}

export function useOnRecurFrequencyChange() {
  const { value: frequency } = useEventField('recurFrequency');
  const interval = useEventField('recurInterval');
  useSyncEffect(() => {
    const [largest] = getRecurrenceIntervalMeta(frequency);
    if (interval.value > largest) void onFormValueChange(interval, largest);
  }, [interval.value, frequency]);
}

/** Chooses the dates that an edit applies to, if there is only one choice. */
function useOnApplyChangesDialog() {
  const disabled = useApplyChangesDisabledValues();
  const scope = useEventField('applyChangesTo');
  const enabled = (Object.keys(disabled) as (keyof typeof disabled)[]).filter(option => !disabled[option]);
  useSyncEffect(() => void scope.setValue(enabled.length === 1 ? enabled[0]! : null), [enabled.join()]);
}

/** Apart from the others, since it runs at every keystroke in the name. */
export function SyncEventName() {
  useOnNameChange();
  return null;
}

/** Renders nothing. */
export function SyncEventFields() {
  useOnAllDayChange();
  useOnApplyChangesDialog();
  useOnFreqModifierDayChange();
  useOnRecurFrequencyChange();
  useOnStartDateChange();
  useOnStartTimeChange();
  return null;
}

interface Grouping {
  id: number | string;
}

function getNextGrouping(
  current: number,
  checkinType: CheckinCheckinType,
  groupings: readonly Grouping[],
  status: string,
): number {
  if (checkinType === None || status === 'failure') return 0;
  if (status !== 'success') return current;
  const [first, ...others] = groupings;
  if (first && others.length === 0) return Number(first.id);
  return groupings.some(({ id }) => id === current) ? current : 0;
}

/** The event's attendance grouping is one of its group's. The status is that of their request, in lower case. */
export function useOnAttendanceGroupingChange(groupings: readonly Grouping[], status: string) {
  const { value: checkinType } = useEventField('checkinType');
  const grouping = useEventField('groupingId');
  const next = getNextGrouping(grouping.value, checkinType, groupings, status);
  useSyncEffect(() => {
    if (next !== grouping.value) void grouping.setValue(next);
  }, [status, groupings, checkinType, grouping.value]);
}
