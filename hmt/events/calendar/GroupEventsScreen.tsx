// A group's events by month.
import { useEffect, useRef, useState } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Feature } from '@/hmt/core/apiTypes/organization';
import { useHasFeature } from '@/hmt/core/auth/organization';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { CalendarSectionList } from '@/hmt/kit/calendar/CalendarSectionList';
import { GroupCalendarDay } from '@/hmt/kit/calendar/GroupCalendarDay';
import { formatDate } from '@/hmt/kit/format/dates';
import { getNow } from '@/hmt/kit/format/now';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { EventOccurrenceCell } from './EventOccurrenceCell';
import {
  getGroupEventsCalendar,
  useGroupCalendarMarkedDates,
  useGroupCalendarSections,
  useGroupToday,
} from './groupCalendar';

const getKey = (key: string) => key;

export function GroupEventsScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  const [date, setDate] = useState(getNow);
  const month = formatDate(date, 'yyyy-MM');
  const [sections, status] = useGroupCalendarSections(groupId, month);
  const load = useMonthLoading(month, groupId, status);
  const canCreate = checkEntityAction(group, 'canCreateEvent');
  const hasForm = useHasFeature(Feature.connectManageEvents);
  const create = useRoute(GroupRoute.ManageEvent, { groupId });
  return (
    <>
      <ScreenHeader
        rightActions={
          canCreate && hasForm && <HeaderIcon accessibilityLabel="New event" name="Add" onPress={create} />
        }
        title={formatDate(date, 'MMMM')}
      />
      <CalendarSectionList
        cellComponent={EventOccurrenceCell}
        date={date}
        dayComponent={GroupCalendarDay}
        keyExtractor={getKey}
        markedDates={useGroupCalendarMarkedDates(groupId)}
        onDateChange={setDate}
        renderEmpty={() => (
          <EmptyState
            icon="CalendarEmpty"
            subtitle={
              canCreate
                ? 'The Group Calendar is a wonderful way for your group to stay up to date with all your scheduled activities.'
                : 'This group has no events.'
            }
            title="Nothing Here Yet"
          />
        )}
        renderError={() => <FailureView onRetry={load} />}
        sections={sections}
        status={status}
        today={useGroupToday(groupId)}
      />
    </>
  );
}

/**
 * Loads each month that is turned to, and the shown one again after a change of the group's events, and whenever the user
 * returns: somebody else may have changed them.
 */
function useMonthLoading(month: string, groupId: number, status: ApiStatus): () => void {
  const dispatch = useModuleDispatch();
  useScreenFocus(
    useStableCallback(hasFocusedBefore => {
      if (hasFocusedBefore)
        void dispatch(getGroupEventsCalendar, month, groupId, status === ApiStatus.Success);
    }),
  );
  const loadedMonth = useRef('');
  useEffect(() => {
    if (loadedMonth.current === month && status !== ApiStatus.NotStarted) return;
    loadedMonth.current = month;
    void dispatch(getGroupEventsCalendar, month, groupId);
  }, [dispatch, month, groupId, status]);
  return () => void dispatch(getGroupEventsCalendar, month, groupId);
}
