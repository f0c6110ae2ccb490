// What the phones' own pickers get and give back. They know the clock changes of each year, while Hermes applies today's
// rules to all years, so for the same instant the two can be hours apart.
import { fromDayText, fromTimeText, toDayText, toTimeText } from './dateTexts';
import type { DateChoice } from './types';

type Choice = Pick<DateChoice, 'mode' | 'value' | 'minimumDate' | 'maximumDate'>;

const toNoon = (date: Date) => fromTimeText('12:00', date);
const toUtc = (date: Date) => new Date(`${toDayText(date)}T${toTimeText(date)}Z`);

/** A day is handed over as its noon, and a time in UTC. */
export function toSystemDates<Props extends Choice>(props: Props) {
  const { mode = 'date', value, minimumDate, maximumDate } = props;
  const convert = mode === 'time' ? toUtc : toNoon;
  return {
    ...props,
    mode,
    value: convert(value),
    minimumDate: minimumDate && convert(minimumDate),
    maximumDate: maximumDate && convert(maximumDate),
    timeZoneName: mode === 'time' ? 'GMT' : undefined,
  };
}

export const fromSystemDate = (picked: Date, { mode, value }: Choice): Date =>
  mode === 'time'
    ? fromTimeText(picked.toISOString().slice(11, 16), value)
    : fromDayText(toDayText(picked), value);
