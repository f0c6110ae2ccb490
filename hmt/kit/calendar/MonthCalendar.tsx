// A calendar of months. By itself it has a title, and arrows to turn the pages with.
import { memo, useState } from 'react';
import { Color } from '@/hmt/core/host/colors';
import { formatDate } from '@/hmt/kit/format/dates';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { CalendarGrid, type DayProps } from './CalendarGrid';
import { CalendarPager } from './CalendarPager';
import { addMonths, getMonthWeeks } from './days';
import { useCalendarStyle } from './useCalendarStyle';

interface Props<Marking> extends DayProps<Marking> {
  /** A day of the month that it opens at. */
  initialDay: string;
  /** Gets the first day of the month. */
  onMonthChange?: (day: string) => void;
  /** Earlier days are disabled. */
  today: string;
  /** Without a title and arrows. */
  hideHeader?: boolean;
  /** Hides the arrow to the month before. */
  hideBackArrow?: boolean;
  /** Gives the title of a month from its first day; by default it is such as "March 2027". */
  getTitle?: (day: string) => string;
  testID?: string;
}

const WEEK_HEIGHT = 62;
/** How many months there are in each direction. */
const REACH = 20 * 12;

const countEveryPress = { pressInterval: 0 };

const getDefaultTitle = (day: string) => formatDate(day, 'MMMM yyyy');

export function MonthCalendar<Marking>({
  initialDay,
  onMonthChange,
  hideHeader = false,
  hideBackArrow = false,
  getTitle = getDefaultTitle,
  today,
  testID,
  ...days
}: Props<Marking>) {
  const { calendarStyle, calendarTheme } = useCalendarStyle();
  const [firstMonth] = useState(() => addMonths(initialDay, 0));
  const [page, setPage] = useState(0);
  const month = addMonths(firstMonth, page);

  function turnTo(next: number) {
    setPage(next);
    onMonthChange?.(addMonths(firstMonth, next));
  }

  return (
    <Box style={{ backgroundColor: calendarStyle.backgroundColor }}>
      {!hideHeader && (
        <Box alignItems="center" horizontal justifyContent="space-between" padding paddingBottom={0}>
          <Box {...getHiddenProps(hideBackArrow)} opacity={hideBackArrow ? 0 : 1}>
            <IconButton
              accessibilityLabel="Previous month"
              diameter={32}
              disabled={hideBackArrow}
              fill={Color.primaryText}
              name="ChevronLeft"
              onPress={() => turnTo(page - 1)}
              testID="monthBackArrow"
              touchableProps={countEveryPress}
            />
          </Box>
          <KitText
            accessibilityLiveRegion="polite"
            accessibilityRole="header"
            style={calendarTheme.monthTitle}
          >
            {getTitle(month)}
          </KitText>
          <IconButton
            accessibilityLabel="Next month"
            diameter={32}
            fill={Color.primaryText}
            name="ChevronRight"
            onPress={() => turnTo(page + 1)}
            testID="monthForwardArrow"
            touchableProps={countEveryPress}
          />
        </Box>
      )}
      <CalendarPager
        height={WEEK_HEIGHT * getMonthWeeks(month).length}
        onPageChange={turnTo}
        page={page}
        reach={REACH}
        renderPage={shown => (
          <Month {...(days as DayProps)} month={addMonths(firstMonth, shown)} today={today} />
        )}
        testID={testID}
      />
    </Box>
  );
}

interface MonthProps extends DayProps {
  /** Its first day. */
  month: string;
  today: string;
}

/** The pager renders all of its pages whenever it turns. */
const Month = memo(function Month({ month, ...days }: MonthProps) {
  const { calendarStyle } = useCalendarStyle();
  const weeks = getMonthWeeks(month);
  return (
    <Box height={WEEK_HEIGHT * weeks.length} style={calendarStyle}>
      <CalendarGrid {...days} weeks={weeks} />
    </Box>
  );
});
