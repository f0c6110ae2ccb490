// Selector for the user's time zone, for features below `profile`, which can't import its slice.
import { createSelector } from 'reselect';
import { guessTimeZone, isTimeZone } from '@/lib/timeZone';
import type { RootState } from './state';

/** Not every device knows every zone of the server. */
const getKnownTimeZone = createSelector(
  ({ profile }: Partial<RootState>) => profile?.details?.data?.olsonTimezone,
  name => (name && isTimeZone(name) ? name : undefined),
);

/** The profile's time zone, else the device's. */
export const getOlsonTimezone = (state: Partial<RootState>) => getKnownTimeZone(state) ?? guessTimeZone();
