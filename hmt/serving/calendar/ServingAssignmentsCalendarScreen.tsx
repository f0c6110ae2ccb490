// The family's assignments and blockout dates, by month or by week.
import { useState } from 'react';
import { ApiStatus } from '@/hmt/core/entities/status';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { CalendarSectionList } from '@/hmt/kit/calendar/CalendarSectionList';
import { getPeriod } from '@/hmt/kit/calendar/days';
import { formatDate, formatISO8601Date } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { ServingAssignmentCell } from '@/hmt/serving/list/ServingAssignmentCell';
import { ServingBlockoutDateCell } from '@/hmt/serving/list/ServingBlockoutDateCell';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useToggle } from '@/lib/hooks/useToggle';
import {
  AssignmentOrBlockoutDateListItemType,
  type ServingCalendarListItem,
  useMonthLoading,
  useServingAssignmentCalendarSections,
  useServingAssignmentsCalendarMarkedDates,
  useServingToday,
} from './calendarList';
import { ServingCalendarDay } from './ServingCalendarDay';

const getKey = ({ key }: ServingCalendarListItem) => key;

interface CellProps {
  id: ServingCalendarListItem;
  onAnswered: () => void;
}

const CalendarCell = ({ id: { id, type }, onAnswered }: CellProps) =>
  type === AssignmentOrBlockoutDateListItemType.Assignment ? (
    <ServingAssignmentCell id={id} onAnswered={onAnswered} />
  ) : (
    <ServingBlockoutDateCell id={id} />
  );

const none: never[] = [];

export function ServingAssignmentsCalendarScreen() {
  const [isMonthView, , , toggleView] = useToggle(true);
  const [date, setDate] = useState(getNow);
  const month = formatDate(date, 'yyyy-MM');
  const [isLoaded, load] = useMonthLoading(month);
  const view = isMonthView ? 'month' : 'week';
  const [sections, status] = useServingAssignmentCalendarSections(getPeriod(formatISO8601Date(date), view));
  const markedDates = useServingAssignmentsCalendarMarkedDates();
  const onAnswered = useStableCallback(load);
  const [cellProps] = useState({ onAnswered });
  const hasFailed = status === ApiStatus.Failure;
  return (
    <>
      <ScreenHeader
        rightActions={
          <HeaderIcon
            accessibilityLabel={isMonthView ? 'Show weeks' : 'Show months'}
            diameter={20}
            name={isMonthView ? 'CalendarWeekView' : 'CalendarMonthView'}
            onPress={toggleView}
            testID="calendarToggle"
          />
        }
        title={formatDate(date, 'MMMM')}
      />
      <CalendarSectionList
        cellComponent={CalendarCell}
        cellProps={cellProps}
        date={date}
        dayComponent={ServingCalendarDay}
        keyExtractor={getKey}
        markedDates={isLoaded ? markedDates : undefined}
        onDateChange={setDate}
        renderEmpty={() => <EmptyState inline title="No Assignments" />}
        renderError={() => <FailureView onRetry={load} />}
        sections={isLoaded ? sections : none}
        status={isLoaded || hasFailed ? status : ApiStatus.Loading}
        today={useServingToday()}
        view={view}
      />
    </>
  );
}
