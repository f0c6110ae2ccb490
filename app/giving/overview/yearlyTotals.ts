import { Currency } from '@/app/giving/graphql/enums';
import type { Money } from '@/app/giving/money';

export interface YearlyTotal {
  year: number;
  /** One for each currency. */
  amounts: readonly Money[];
}

export interface YearlyGivingTotals {
  previousYear: YearlyTotal;
  currentYear: YearlyTotal;
}

const nothing: Money = { amount: '0.00', currency: Currency.Usd };

/** The largest number counts, whatever its currency. */
export const getLargestAmount = (amounts: readonly Money[]): Money =>
  amounts.reduce(
    (largest, money) => (Number(money.amount) > Number(largest.amount) ? money : largest),
    nothing,
  );

/** Last year's and this year's totals. A year without one has no amounts. */
export function pickYears(totals: readonly YearlyTotal[], thisYear: number): YearlyGivingTotals {
  const find = (year: number) => totals.find(total => total.year === year) ?? { year, amounts: [] };
  return { previousYear: find(thisYear - 1), currentYear: find(thisYear) };
}
