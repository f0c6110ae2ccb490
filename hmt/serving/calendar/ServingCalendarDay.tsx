import { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { CalendarDay } from '@/hmt/kit/calendar/CalendarDay';
import type { DayComponentProps } from '@/hmt/kit/calendar/CalendarGrid';
import {
  CalendarListContextTypeUpdateSource,
  useCalendarListContext,
} from '@/hmt/kit/calendar/CalendarListContext';
import { PeriodMarking } from '@/hmt/kit/display/PeriodMarking';
import { formatISO8601Date } from '@/hmt/kit/format/dates';
import { Box } from '@/hmt/kit/primitives/Box';
import type { ServingCalendarDayMarking } from './calendarList';

function getDot(status: AssignmentStatus) {
  if (status === AssignmentStatus.Pending) return { color: Color.yellow, name: 'pending assignment' };
  if (status === AssignmentStatus.Declined) return { color: Color.red, name: 'declined assignment' };
  return { color: Color.green, name: 'accepted assignment' };
}

type Props = DayComponentProps<ServingCalendarDayMarking>;

/** A day with a dot for each assignment, and its part of a blockout date's band. */
export function ServingCalendarDay({ date: { dateString }, state, marking = {} }: Props) {
  const { selectedDate, setSelectedDate } = useCalendarListContext();
  const bandColor = useColorSchemeValue(Color.greyLight400, Color.background);
  const { assignmentStatuses = [], blockoutDate } = marking;
  const isPast = state === 'disabled';
  const isSelected = selectedDate !== null && formatISO8601Date(selectedDate) === dateString;
  const names = [...assignmentStatuses.map(status => getDot(status).name), blockoutDate && 'blockout date'];
  return (
    <CalendarDay
      date={dateString}
      description={names.filter(Boolean).join(', ')}
      isDisabled={isPast}
      isToday={state === 'today'}
      onPress={
        assignmentStatuses.length || blockoutDate
          ? () => setSelectedDate(dateString, CalendarListContextTypeUpdateSource.dayPress)
          : undefined
      }
      testID={dateString}
    >
      <PeriodMarking color={bandColor} marking={blockoutDate} />
      {isSelected && (
        <Box center fullScreen>
          <Box border borderColor={Color.primary} circularDiameter={40} testID="selectedDay" />
        </Box>
      )}
      <Box bottom={6} horizontal position="absolute">
        {assignmentStatuses.map((status, index) => (
          <Box
            // biome-ignore lint/suspicious/noArrayIndexKey: the dots have no state.
            key={index}
            backgroundColor={isPast ? Color.secondaryText : getDot(status).color}
            circularDiameter={4}
            marginHorizontal={1}
            testID={status}
          />
        ))}
      </Box>
    </CalendarDay>
  );
}
