import { Color } from '@/hmt/core/host/colors';
import { formatISO8601Date } from '@/hmt/kit/format/dates';
import { Box } from '@/hmt/kit/primitives/Box';
import { pluralize } from '@/lib/pluralize';
import { CalendarDay } from './CalendarDay';
import type { DayComponentProps } from './CalendarGrid';
import { CalendarListContextTypeUpdateSource, useCalendarListContext } from './CalendarListContext';

/** A day of a group's calendar. Its marking is how many events it has. */
export function GroupCalendarDay({ date: { dateString }, state, marking }: DayComponentProps<number>) {
  const { selectedDate, setSelectedDate } = useCalendarListContext();
  const count = typeof marking === 'number' ? marking : 0;
  const isSelected = selectedDate !== null && formatISO8601Date(selectedDate) === dateString;
  return (
    <CalendarDay
      date={dateString}
      description={count > 0 ? `${count} ${pluralize('event', count)}` : undefined}
      isDisabled={state === 'disabled'}
      isToday={state === 'today'}
      onPress={
        count > 0
          ? () => setSelectedDate(dateString, CalendarListContextTypeUpdateSource.dayPress)
          : undefined
      }
    >
      {isSelected && (
        <Box center fullScreen>
          <Box border borderColor={Color.primary} circularDiameter={40} testID="selectedDay" />
        </Box>
      )}
      {count > 0 && (
        <Box
          backgroundColor={Color.secondaryText}
          bottom={6}
          circularDiameter={4}
          marginHorizontal={1}
          position="absolute"
        />
      )}
    </CalendarDay>
  );
}
