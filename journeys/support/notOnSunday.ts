import { DateTime } from 'luxon';

/**
 * The present for a demo server, or the day before if it is Sunday in Lighthouse. Then its turns and messages come in
 * another order than on the other days.
 */
export function notOnSunday(): Date {
  const now = DateTime.now().setZone('America/Halifax');
  return now.minus({ days: now.weekday === 7 ? 1 : 0 }).toJSDate();
}
