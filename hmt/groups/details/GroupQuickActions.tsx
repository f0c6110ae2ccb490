// The tiles that lead from a group's details to its other screens.
import { StyleSheet } from 'react-native';
import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { Feature } from '@/hmt/core/apiTypes/organization';
import { useHasFeature } from '@/hmt/core/auth/organization';
import { groupModule } from '@/hmt/core/records/groupModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useIndividualGroup } from '@/hmt/groups/model/useIndividualGroup';
import { GroupRoute } from '@/hmt/groups/routes';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { useAttendanceNeededCount } from './attendanceCount';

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
