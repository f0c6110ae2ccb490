// Choices by the time at which they begin.
import { useMemo } from 'react';
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import {
  getIsFullOrRatioHold,
  isCheckinIndividualAssignment,
} from '@/hmt/events/checkin/checkinIndividualEventModule';
import { dropOffset, formatShortTime, isAllDayRange } from '@/hmt/kit/format/dates';
import { getSectionListSections } from '@/hmt/kit/lists/sections';

/** Clock times at the campus, which this zone leaves as they are. The phone's own may skip an hour. */
const CLOCK = 'utc';

export const formatChoiceTime = (start: string): string => formatShortTime(dropOffset(start), CLOCK);

const getTitle = ({ start, end }: CheckinIndividualEvent) =>
  isAllDayRange(dropOffset(start), dropOffset(end), CLOCK) ? 'All Day' : formatChoiceTime(start);

/** Assignments, suggested events, other events, and at last those that nobody can join. */
function getRank(choice: CheckinIndividualEvent): number {
  if (isCheckinIndividualAssignment(choice)) return 0;
  if (getIsFullOrRatioHold(choice)) return 3;
  return choice.suggestedEvent ? 1 : 2;
}

const compareChoices = (a: CheckinIndividualEvent, b: CheckinIndividualEvent) =>
  a.start.localeCompare(b.start) || getRank(a) - getRank(b);

/** For a section list of the choices' ids. */
export const useCheckinEventsSections = (choices: readonly CheckinIndividualEvent[]) =>
  useMemo(() => getSectionListSections(choices, getTitle, ({ id }) => id, compareChoices), [choices]);
