import { useMemo, useState } from 'react';
import type { CalendarDate } from '@/hmt/kit/calendar/CalendarGrid';
import { MonthCalendar } from '@/hmt/kit/calendar/MonthCalendar';
import { formatDate } from '@/hmt/kit/format/dates';
import { useToday } from '@/hmt/kit/format/relativeDates';
import { RangeCalendarDay } from './RangeCalendarDay';
import { getMarkedDays } from './selection';

interface Props {
  /** Days, such as "2027-03-08". */
  start?: string;
  end?: string;
  onDayPress(day: CalendarDate): void;
}

/** Opens at the month of the start, and stays at the one that the user turns to. */
export function BlockoutDateRangeCalendar({ start, end, onDayPress }: Props) {
  const today = useToday();
  /** The first day of the month that the user has turned to. */
  const [turnedTo, setTurnedTo] = useState<string>();
  const markedDates = useMemo(() => getMarkedDays(start, end), [start, end]);
  const shown = turnedTo ?? start ?? today;
  const isOtherYear = shown.slice(0, 4) !== today.slice(0, 4);
  return (
    <MonthCalendar
      dayComponent={RangeCalendarDay}
      getTitle={day => formatDate(day, isOtherYear ? 'MMMM yyyy' : 'MMMM')}
      hideBackArrow={shown.slice(0, 7) <= today.slice(0, 7)}
      initialDay={start ?? today}
      markedDates={markedDates}
      onDayPress={onDayPress}
      onMonthChange={setTurnedTo}
      testID="blockoutDatesCalendar"
      today={today}
    />
  );
}
