import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';

/** The key of an event's occurrence: the day at the campus on which it starts, "yyyyMMdd". */
export const formatEventOccurrence = (start: string): string => formatDate(start, 'yyyyMMdd', OWN_OFFSET);
