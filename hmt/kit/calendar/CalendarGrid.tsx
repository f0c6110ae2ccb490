// Days in rows, below the names of the weekdays.
import { type ComponentType, memo } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useCalendarStyle } from './useCalendarStyle';

export interface CalendarDate {
  /** Such as "2027-03-08". */
  dateString: string;
  /** Its midnight in UTC. */
  timestamp: number;
}

/** What the calendar tells its day cells. */
export interface DayComponentProps<Marking = unknown> {
  date: CalendarDate;
  /** Today is never disabled. */
  state: 'disabled' | 'today' | '';
  marking?: Marking;
  /** The calendar's `onDayPress`. */
  onPress?: (date: CalendarDate) => void;
}

export interface DayProps<Marking = unknown> {
  dayComponent: ComponentType<DayComponentProps<Marking>>;
  /** By day, such as "2027-03-08". */
  markedDates?: Readonly<Record<string, Marking>>;
  onDayPress?: (date: CalendarDate) => void;
}

interface Props<Marking> extends DayProps<Marking> {
  weeks: (string | null)[][];
  today: string;
  /** Earlier days are disabled. */
  minDate?: string;
}

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

export function CalendarGrid<Marking>({
  weeks,
  today,
  minDate = '',
  dayComponent,
  markedDates,
  onDayPress,
}: Props<Marking>) {
  const { calendarTheme } = useCalendarStyle();
  return (
    <Box flex paddingHorizontal="sm">
      <Box horizontal {...{ 'aria-hidden': true }} importantForAccessibility="no-hide-descendants">
        {weekdays.map(name => (
          <KitText align="center" key={name} style={[{ flex: 1 }, calendarTheme.dayHeader]} type="alt2">
            {name}
          </KitText>
        ))}
      </Box>
      {weeks.map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a month never move.
        <Box alignItems="center" flex horizontal key={row}>
          {week.map((day, weekday) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: each weekday has its column.
            <Box flex key={weekday}>
              {day && (
                <Day
                  component={dayComponent as ComponentType<DayComponentProps>}
                  day={day}
                  marking={markedDates?.[day]}
                  onPress={onDayPress}
                  state={day === today ? 'today' : day < minDate ? 'disabled' : ''}
                />
              )}
            </Box>
          ))}
        </Box>
      ))}
    </Box>
  );
}

interface OneDayProps extends Omit<DayComponentProps, 'date'> {
  component: ComponentType<DayComponentProps>;
  day: string;
}

const Day = memo(function Day({ component: Component, day, ...cell }: OneDayProps) {
  return <Component {...cell} date={{ dateString: day, timestamp: Date.parse(day) }} />;
});
