// Picks the timeframe out of a property's fields. A field of the wrong type counts as missing.
import type { Timeframe } from '@/app/design/labels/timeframe';
import { readText } from '@/app/storage/content/readJson';
import type { BosFields } from './actionRecord';

const readTime = (time: unknown) => (typeof time === 'number' ? time : readText(time));

export const readTimeframe = ({ start_time, end_time, all_day }: BosFields): Timeframe => ({
  start_time: readTime(start_time),
  end_time: readTime(end_time),
  all_day: all_day === true || all_day === 1,
});
