import { useState } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import { CalendarGrid, type DayProps } from './CalendarGrid';
import { CalendarPager } from './CalendarPager';
import { addDays, getWeek } from './days';

interface Props<Marking> extends DayProps<Marking> {
  /** A day of the week that is shown. */
  day: string;
  /** Gets the same weekday of the week that the user has turned to. */
  onDayChange(day: string): void;
  /** Earlier days are disabled. */
  today: string;
  testID?: string;
}

const HEIGHT = 88;
/** How many weeks there are in each direction. */
const REACH = 5 * 52;

const dayMs = 24 * 60 * 60 * 1000;

/** A calendar of single weeks. */
export function WeekCalendar<Marking>({ day, onDayChange, today, testID, ...days }: Props<Marking>) {
  const [firstSunday] = useState(() => getWeek(day)[0]!);
  const page = Math.floor((Date.parse(day) - Date.parse(firstSunday)) / (7 * dayMs));
  return (
    <CalendarPager
      height={HEIGHT}
      onPageChange={next => onDayChange(addDays(day, 7 * (next - page)))}
      page={page}
      reach={REACH}
      renderPage={shown => (
        <Box height={HEIGHT} paddingVertical="sm">
          <CalendarGrid {...days} today={today} weeks={[getWeek(addDays(firstSunday, 7 * shown))]} />
        </Box>
      )}
      testID={testID}
    />
  );
}
