import { useMemo } from 'react';
import type { AttendanceNeededCount } from '@/hmt/core/apiTypes/attendanceRecords';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { convertToInt } from '@/lib/convertToInt';

const options = {
  transformResponse: ([count]: AttendanceNeededCount) => convertToInt(count, 0),
  shouldAutomaticallyFetch: false,
};

/** How many of a group's past events still need their attendance. */
export function useAttendanceNeededCount(groupId: number): number {
  const config = useMemo(() => ({ url: `groups/${groupId}/attendance/needed_count` }), [groupId]);
  const [count, , load] = useApiRequest<AttendanceNeededCount, number>(config, options);
  useScreenFocus(load);
  return count ?? 0;
}
