// The past dates of a group's events, of which one is chosen to say who came.
import { useMemo } from 'react';
import { EventAttendanceStatus } from '@/hmt/core/apiTypes/events';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { GroupRoute } from '@/hmt/groups/routes';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { EventCell } from '@/hmt/kit/details/EventCell';
import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { getSectionListSections } from '@/hmt/kit/lists/sections';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { attendanceModule } from './attendanceModule';

const { getAttendanceEvents } = attendanceModule;

export function GroupAttendanceOccurrencesScreen() {
  const groupId = useNavigationParam('groupId', 0);
  const [meta, load] = useModuleExecute(getAttendanceEvents, { groupId });
  const summaries = useModuleSelector(getAttendanceEvents.itemsSelector({ groupId }));
  const sections = useMemo(
    () =>
      getSectionListSections(
        summaries,
        ({ start }) => formatDate(start, 'LLLL yyyy', OWN_OFFSET),
        ({ id }) => id,
        { sortPath: 'start', order: 'desc' },
      ),
    [summaries],
  );
  return (
    <>
      <ScreenHeader title="Choose An Event" />
      <SectionList
        cellComponent={AttendanceOccurrenceCell}
        getData={load}
        meta={meta}
        renderEmpty={() =>
          meta.status === ApiStatus.Success ? (
            <EmptyState
              icon="CalendarEmpty"
              subtitle="There are no events that have taken place yet."
              title="Nothing Here Yet"
            />
          ) : null
        }
        sections={sections}
        variant="elevated"
      />
    </>
  );
}

/** Marked if nobody has said yet who came. */
export function AttendanceOccurrenceCell({ id }: { id: string }) {
  const summary = useModuleSelector(attendanceModule.entitySelector(id));
  const open = useRoute(GroupRoute.ManageAttendance, { id });
  if (!summary) return null;
  const { start, end, event, status } = summary;
  const isDue = status === EventAttendanceStatus.NotReported;
  return (
    <EventCell
      end={end}
      name={event.name}
      onPress={open}
      rightContent={
        isDue && (
          <IconButton
            accessibilityLabel="Attendance Needed"
            fill={Color.yellow}
            name="WarningTriangleFilled"
            touchableProps={gap}
          />
        )
      }
      start={start}
      zone={OWN_OFFSET}
    />
  );
}

const gap = { marginLeft: 'sm' } as const;
