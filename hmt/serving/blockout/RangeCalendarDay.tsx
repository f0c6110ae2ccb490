import { Color } from '@/hmt/core/host/colors';
import { CalendarDay } from '@/hmt/kit/calendar/CalendarDay';
import type { DayComponentProps } from '@/hmt/kit/calendar/CalendarGrid';
import { PeriodMarking } from '@/hmt/kit/display/PeriodMarking';
import type { DayMarking } from './selection';

function getPlace({ startingDay, endingDay }: DayMarking) {
  if (startingDay) return endingDay ? 'singleDayRange' : 'startOfRange';
  return endingDay ? 'endOfRange' : 'middleOfRange';
}

const descriptions = {
  singleDayRange: 'selected',
  startOfRange: 'first selected day',
  middleOfRange: 'selected',
  endOfRange: 'last selected day',
};

/** A day of a calendar in which a period is selected. */
export function RangeCalendarDay({ date, state, marking, onPress }: DayComponentProps<DayMarking>) {
  const place = marking && getPlace(marking);
  const isDisabled = state === 'disabled';
  return (
    <CalendarDay
      date={date.dateString}
      dayColor={place && place !== 'middleOfRange' ? Color.white : undefined}
      description={place && descriptions[place]}
      isDisabled={isDisabled}
      isToday={state === 'today'}
      onPress={isDisabled ? undefined : () => onPress?.(date)}
      testID={place}
    >
      <PeriodMarking marking={marking} />
    </CalendarDay>
  );
}
