// The attendance groupings of the group that the form's event belongs to, for all screens of the form.
import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import type { AttendanceGrouping } from '@/hmt/core/apiTypes/eventRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { churchMetaSelectors } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useEventField } from '@/hmt/events/form/eventFields';
import { useSyncGroupCheckin } from '@/hmt/events/form/interlocks';
import type { PickerItem } from '@/hmt/kit/cells/PickerItemRow';
import { noop } from '@/lib/noop';
import { useSelectedEventGroup } from './GroupCell';

interface GroupAttendanceGroupings {
  items: readonly PickerItem<number>[];
  isLoading: boolean;
  /** It isn't known then whether the group has any. */
  hasFailed: boolean;
  fetch(): void;
}

interface OfGroup {
  groupId: number;
  items: PickerItem<number>[];
}

const none: PickerItem<number>[] = [];

const GroupingsContext = createContext<GroupAttendanceGroupings>({
  items: none,
  isLoading: false,
  hasFailed: false,
  fetch: noop,
});

export const useGroupAttendanceGroupings = () => useContext(GroupingsContext);

export const toPickerItems = (groupings: AttendanceGrouping[]): PickerItem<number>[] =>
  groupings.map(({ id, name }) => ({ id, label: name }));

export function ManageEventAttendanceGroupingsProvider({ children }: { children: ReactNode }) {
  const { value: groupId, initialValue: initialGroupId } = useEventField('groupId');
  const config = useMemo(() => ({ url: `groups/${groupId}/attendance_groupings` }), [groupId]);
  const transformResponse = useCallback(
    (groupings: AttendanceGrouping[] | null) => ({ groupId, items: toPickerItems(groupings ?? []) }),
    [groupId],
  );
  const [data, status, fetch] = useApiRequest<AttendanceGrouping[], OfGroup>(config, {
    transformResponse,
    shouldAutomaticallyFetch: false,
  });
  useScreenFocus(useCallback(() => fetch(), [fetch]));
  // After a change of the group, they are still those of the last one.
  const known = data?.groupId === groupId ? data.items : undefined;

  const group = useSelectedEventGroup();
  const isPossible = useModuleSelector(churchMetaSelectors.canCheckinSelector(group?.campusId));
  useSyncGroupCheckin({
    groupings: known,
    canAddGroupings: !group?.actions || checkEntityAction(group, 'canEditGroup'),
    isPossible: !group || isPossible,
    isNewGroup: groupId !== initialGroupId,
  });

  const value = useMemo(
    () => ({
      items: known ?? none,
      isLoading: status === ApiStatus.Loading || (!known && status !== ApiStatus.Failure),
      hasFailed: status === ApiStatus.Failure,
      fetch: () => fetch(),
    }),
    [known, status, fetch],
  );
  return <GroupingsContext value={value}>{children}</GroupingsContext>;
}
