// The tiles that lead from a group's details to its other screens.
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { AttendanceNeededCount } from '@/hmt/core/apiTypes/attendanceRecords';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Feature } from '@/hmt/core/apiTypes/organization';
import { useHasFeature } from '@/hmt/core/auth/organization';
import { useScreenFocus } from '@/hmt/core/entities/screenFocus';
import { useApiRequest } from '@/hmt/core/entities/useApiRequest';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { GroupRoute } from '@/hmt/groups/routes';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { convertToInt } from '@/lib/convertToInt';

interface TileProps {
  groupId: number;
}

export function GroupMessagesTile({ groupId }: TileProps) {
  const group = useModuleSelector(groupModule.entitySelector(groupId));
  return (
    <IconTile
      badgeCount={group?.unreadMessageCount}
      iconName="MessagesNewFilled"
      label="Messages"
      onPress={useRoute(GroupRoute.GroupMessages, { groupId })}
    />
  );
}

const CalendarTile = ({ groupId }: TileProps) => (
  <IconTile iconName="Calendar" label="Calendar" onPress={useRoute(GroupRoute.GroupEvents, { groupId })} />
);

const NeedsTile = ({ groupId }: TileProps) => (
  <IconTile iconName="ChecklistBoxed" label="Needs" onPress={useRoute(GroupRoute.GroupNeeds, { groupId })} />
);

const countOptions = {
  transformResponse: ([count]: AttendanceNeededCount) => convertToInt(count, 0),
  shouldAutomaticallyFetch: false,
};

/** How many of a group's past events still need their attendance. */
function useAttendanceNeededCount(groupId: number): number {
  const config = useMemo(() => ({ url: `groups/${groupId}/attendance/needed_count` }), [groupId]);
  const [count, , load] = useApiRequest<AttendanceNeededCount, number>(config, countOptions);
  useScreenFocus(load);
  return count ?? 0;
}

export const GroupAttendanceTile = ({ groupId }: TileProps) => (
  <IconTile
    badgeCount={useAttendanceNeededCount(groupId)}
    iconName="PersonFilledCheck"
    label="Attendance"
    onPress={useRoute(GroupRoute.GroupAttendanceOccurrences, { groupId })}
  />
);

/** Renders nothing if the user may do none of it. */
export function GroupQuickActions({ individualGroupId }: { individualGroupId: string }) {
  const { group, groupId = 0 } = useIndividualGroup(individualGroupId) ?? {};
  const hasAttendance = useHasFeature(Feature.connectAttendance);
  const tiles = [
    checkEntityAction(group, 'canViewGroupMessages') && GroupMessagesTile,
    checkEntityAction(group, 'canViewGroupCalendar') && CalendarTile,
    checkEntityAction(group, 'canViewNeeds') && NeedsTile,
    hasAttendance && checkEntityAction(group, 'canTakeGroupAttendance') && GroupAttendanceTile,
  ].filter(tile => tile !== false);
  if (!tiles.length) return null;
  return (
    <Box horizontal justifyContent="space-evenly" paddingTop="lg">
      {tiles.map(Tile => (
        <Box flex key={Tile.name} marginHorizontal="xs" style={styles.tile}>
          <Tile groupId={groupId} />
        </Box>
      ))}
    </Box>
  );
}

/** Four of them still fit on a narrow phone. */
const styles = StyleSheet.create({ tile: { maxWidth: 76 } });
