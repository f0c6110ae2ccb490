import { checkEntityAction } from '@/hmt/core/apiTypes/entityActions';
import { useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { IconTile } from '@/hmt/kit/controls/IconTile';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { SaveToCalendarTile } from './SaveToCalendarTile';

const TILE_WIDTH = 104;

export function EventActionTiles({ eventId }: { eventId: number }) {
  const event = useModuleSelector(eventModule.entitySelector(eventId));
  const invite = useRoute(GroupRoute.GroupEventManageGuests, { eventId });
  return (
    <Box horizontal justifyContent="space-evenly" paddingTop>
      <Box horizontal width={TILE_WIDTH}>
        <SaveToCalendarTile eventId={eventId} />
      </Box>
      {checkEntityAction(event, 'canEdit') && (
        <Box horizontal width={TILE_WIDTH}>
          <IconTile iconName="EmailFilled" iconSize={20} label="Invite" onPress={invite} />
        </Box>
      )}
    </Box>
  );
}
