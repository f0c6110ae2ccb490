import type { BirthDate } from '@/app/services/identity/types';
import { formatBirthDate, getDateFromBirthDate } from './birthDate';

afterEach(() => jest.useRealTimers());

test.each<[BirthDate | null, number, string | undefined, Date | undefined]>([
  [{ day: 1, month: 'JANUARY', year: 2000 }, 2025, '1 January 2000', new Date(2000, 0, 1)],
  [{ day: 12, month: 'DECEMBER', year: null }, 2025, '12 December', new Date(2025, 11, 12)],
  [{ day: 29, month: 'FEBRUARY', year: null }, 2024, '29 February', new Date(2024, 1, 29)],
  [{ day: 29, month: 'FEBRUARY', year: null }, 2025, '29 February', undefined],
  [{ day: 0, month: 'JANUARY', year: 0 }, 2025, undefined, undefined],
  [{ day: 5, month: null, year: 1990 }, 2025, undefined, undefined],
  [null, 2025, undefined, undefined],
])('%j in the year %i', (birthDate, currentYear, text, date) => {
  jest.useFakeTimers({ now: new Date(currentYear, 5, 1) });
  expect([formatBirthDate(birthDate), getDateFromBirthDate(birthDate)]).toEqual([text, date]);
});
