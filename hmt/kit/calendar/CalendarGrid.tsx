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
  /** "disabled" for the days before today. */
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
}

const weekdays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

export function CalendarGrid<Marking>({
  weeks,
  today,
  dayComponent,
  markedDates,
  onDayPress,
}: Props<Marking>) {
  return (
    <Box flex paddingHorizontal="sm">
      <WeekdayNames />
      {weeks.map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows of a month never move.
        <Box alignItems="center" flex horizontal key={row}>
          {week.map((day, weekday) => (
            <Day
              component={dayComponent as ComponentType<DayComponentProps>}
              day={day}
              // biome-ignore lint/suspicious/noArrayIndexKey: each weekday has its column.
              key={weekday}
              marking={day ? markedDates?.[day] : undefined}
              onPress={onDayPress}
              state={getState(day, today)}
            />
          ))}
        </Box>
      ))}
    </Box>
  );
}

function getState(day: string | null, today: string): DayComponentProps['state'] {
  if (day === today) return 'today';
  return day && day < today ? 'disabled' : '';
}

const WeekdayNames = memo(function WeekdayNames() {
  const { calendarTheme } = useCalendarStyle();
  return (
    <Box horizontal {...{ 'aria-hidden': true }} importantForAccessibility="no-hide-descendants">
      {weekdays.map(name => (
        <KitText align="center" key={name} style={[{ flex: 1 }, calendarTheme.dayHeader]} type="alt2">
          {name}
        </KitText>
      ))}
    </Box>
  );
});

interface OneDayProps extends Omit<DayComponentProps, 'date'> {
  component: ComponentType<DayComponentProps>;
  /** Null is an empty cell. */
  day: string | null;
}

/** Re-renders only when its own props change, however often the calendar does. */
const Day = memo(function Day({ component: Component, day, ...cell }: OneDayProps) {
  return (
    <Box flex>{day && <Component {...cell} date={{ dateString: day, timestamp: Date.parse(day) }} />}</Box>
  );
});
