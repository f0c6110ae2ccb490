// A birth date is a calendar day without a time zone. The pickers show it as that day in local time.
import { Months, monthNames, numberToMonth } from '@/app/core/months';
import { MinimumBirthDate } from '@/app/profile/names';
import type { BirthDate } from '@/app/services/identity/types';
import type { DateChoice } from '@/platform/ui/datePicker/types';

type StoredBirthDate = BirthDate | null | undefined;

/** "5 March 1990", or "5 March" without a year. */
export function formatBirthDate(birthDate: StoredBirthDate): string | undefined {
  if (!birthDate?.day || !birthDate.month) return undefined;
  return [birthDate.day, monthNames[birthDate.month], birthDate.year].filter(Boolean).join(' ');
}

/** Local midnight of that day, in the current year if none is stored. Undefined if that year has no such day. */
export function getDateFromBirthDate(birthDate: StoredBirthDate): Date | undefined {
  if (!birthDate?.day || !birthDate.month) return undefined;
  const month = Object.values(Months).indexOf(birthDate.month);
  const date = new Date(birthDate.year || new Date().getFullYear(), month, birthDate.day);
  return date.getMonth() === month ? date : undefined;
}

export const toBirthDate = (date: Date): BirthDate => ({
  day: date.getDate(),
  month: numberToMonth(date.getMonth() + 1) ?? null,
  year: date.getFullYear(),
});

/** What both pickers open with. */
export function getBirthDateChoice(birthDate: StoredBirthDate): DateChoice {
  const now = new Date();
  return {
    label: 'Birthdate',
    value: getDateFromBirthDate(birthDate) ?? now,
    minimumDate: MinimumBirthDate,
    maximumDate: now,
  };
}
