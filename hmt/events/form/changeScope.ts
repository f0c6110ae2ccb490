// Which dates of a series an edit can apply to.
import { EventApplyChangesTo } from '@/hmt/core/apiTypes/events';
import { useForm, useFormValues } from '@/lib/forms/hooks';
import { getDay } from './clockTimes';
import type { EventFormValues } from './eventFields';
import { serializeFrequencyModifier } from './recurrenceRules';

const { OnlyThisDate, ThisAndFutureDates, AllDates } = EventApplyChangesTo;

/** All that the choice depends on. */
export const timingFields = [
  'start',
  'end',
  'recurs',
  'recurFrequency',
  'recurInterval',
  'recurFreqModifier',
  'recurEndDate',
] as const;
export type Timing = Pick<EventFormValues, (typeof timingFields)[number]>;

const toSecond = (clock: string) => clock.slice(0, 19);

/** An empty second row of a monthly event makes no difference. */
const getRule = ({ recurs, recurFrequency, recurInterval, recurFreqModifier: modifier }: Timing) =>
  JSON.stringify([
    serializeFrequencyModifier({ recurFrequency, modifier }),
    recurFrequency,
    recurInterval,
    recurs,
  ]);

export function getEnabledScopes(before: Timing, now: Timing): EventApplyChangesTo[] {
  if (getRule(before) !== getRule(now)) return [ThisAndFutureDates];
  if (getDay(before.start) !== getDay(now.start)) return [OnlyThisDate];
  const isMoved =
    toSecond(before.start) !== toSecond(now.start) || toSecond(before.end) !== toSecond(now.end);
  if (isMoved) return [OnlyThisDate, ThisAndFutureDates];
  if (now.recurEndDate !== before.recurEndDate) return [AllDates];
  return [OnlyThisDate, ThisAndFutureDates, AllDates];
}

export function useApplyChangesDisabledValues(): Record<EventApplyChangesTo, boolean> {
  const { initialValues } = useForm<EventFormValues>();
  const enabled = getEnabledScopes(initialValues, useFormValues<EventFormValues, keyof Timing>(timingFields));
  return {
    [OnlyThisDate]: !enabled.includes(OnlyThisDate),
    [ThisAndFutureDates]: !enabled.includes(ThisAndFutureDates),
    [AllDates]: !enabled.includes(AllDates),
  };
}
