// The attendance groupings of the group that the form's event belongs to, for all screens of the form.
import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react';
import type { AttendanceGrouping } from '@/hmt/core/apiTypes/eventRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { useEventField } from '@/hmt/events/form/eventFields';
import { useOnAttendanceGroupingChange } from '@/hmt/events/form/interlocks';
import type { PickerItem } from '@/hmt/kit/cells/PickerItemRow';
import { noop } from '@/lib/noop';

interface GroupAttendanceGroupings {
  items: readonly PickerItem<number>[];
  isLoading: boolean;
  /** It isn't known then whether the group has any. */
  hasFailed: boolean;
  fetch(): void;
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
  const { value: groupId } = useEventField('groupId');
  const config = useMemo(() => ({ url: `groups/${groupId}/attendance_groupings` }), [groupId]);
  const [data, status, fetch] = useApiRequest<AttendanceGrouping[], PickerItem<number>[]>(config, {
    transformResponse: toPickerItems,
    defaultData: none,
    shouldAutomaticallyFetch: false,
  });
  useScreenFocus(useCallback(() => fetch(), [fetch]));
  const items = data ?? none;
  useOnAttendanceGroupingChange(items, status.toLowerCase());

  const value = useMemo(
    () => ({
      items,
      isLoading: status === ApiStatus.Loading,
      hasFailed: status === ApiStatus.Failure,
      fetch: () => fetch(),
    }),
    [items, status, fetch],
  );
  return <GroupingsContext value={value}>{children}</GroupingsContext>;
}
