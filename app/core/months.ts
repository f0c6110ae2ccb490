// Month names as the content database uses them.
import { nameMirror } from './store/nameMirror';

export const Months = nameMirror(
  'JANUARY',
  'FEBRUARY',
  'MARCH',
  'APRIL',
  'MAY',
  'JUNE',
  'JULY',
  'AUGUST',
  'SEPTEMBER',
  'OCTOBER',
  'NOVEMBER',
  'DECEMBER',
);

export type Month = keyof typeof Months;

export const monthNames: Readonly<Record<Month, string>> = {
  JANUARY: 'January',
  FEBRUARY: 'February',
  MARCH: 'March',
  APRIL: 'April',
  MAY: 'May',
  JUNE: 'June',
  JULY: 'July',
  AUGUST: 'August',
  SEPTEMBER: 'September',
  OCTOBER: 'October',
  NOVEMBER: 'November',
  DECEMBER: 'December',
};

const monthsByNumber = new Map(Object.values(Months).map((month, index) => [String(index + 1), month]));

/** The month of a number from 1 to 12, which may come as text. */
export const numberToMonth = (number: number | string): Month | undefined =>
  monthsByNumber.get(String(number));
