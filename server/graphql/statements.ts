// A member's giving statements: one for each finished year with gifts and, where wanted, each finished quarter.
import { DateTime } from 'luxon';
import { type Gift, isCounted } from './gifts';
import type { Membership } from './state';

export interface Statement {
  /** Its period: "2025" or "2025-Q4". */
  period: string;
  type: 'ANNUAL' | 'QUARTERLY';
  name: string;
  /** 10 AM in UTC on the first and the last day: the same date from Honolulu to Auckland. */
  from: DateTime;
  to: DateTime;
  /** Only those that count, the oldest first. */
  gifts: Gift[];
}

function statementFor(period: string, gifts: Gift[]): Statement {
  const [year, quarter] = period.split('-Q').map(Number) as [number, number?];
  const from = DateTime.utc(year, quarter ? quarter * 3 - 2 : 1, 1, 10);
  return {
    period,
    type: quarter ? 'QUARTERLY' : 'ANNUAL',
    name: quarter ? `Quarterly Statement Q${quarter} ${year}` : `Annual Statement ${year}`,
    from,
    to: from.plus({ months: quarter ? 3 : 12 }).minus({ days: 1 }),
    gifts,
  };
}

function periodsOf({ givenOn }: Gift) {
  const [year, month] = givenOn.split('-') as [string, string];
  return [year, `${year}-Q${Math.ceil(Number(month) / 3)}`];
}

/** The day on which it can be made and sent. */
export const publishedOn = ({ to }: Statement) => to.plus({ days: 1 }).startOf('day');

/** The newest first, and a year before its last quarter. */
export function statementsOf({ gifts, hasQuarterlyStatements }: Membership, now: Date): Statement[] {
  const byPeriod = new Map<string, Gift[]>();
  for (const gift of gifts.filter(isCounted).toReversed()) {
    for (const period of periodsOf(gift).slice(0, hasQuarterlyStatements ? 2 : 1)) {
      byPeriod.set(period, [...(byPeriod.get(period) ?? []), gift]);
    }
  }
  return [...byPeriod]
    .map(([period, given]) => statementFor(period, given))
    .filter(statement => publishedOn(statement).toJSDate() <= now)
    .sort((one, other) => other.to.toMillis() - one.to.toMillis() || one.type.localeCompare(other.type));
}
