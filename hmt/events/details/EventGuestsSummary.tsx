// How many people take part in an event, and the first of them.
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { useModuleSelector } from '@/hmt/core/store/context';
import { eventModule } from '@/hmt/events/model/eventModule';
import { individualEventModule } from '@/hmt/events/model/individualEventModule';
import { GroupRoute } from '@/hmt/groups/routes';
import { List } from '@/hmt/kit/lists/List';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { TextButton } from '@/hmt/kit/press/TextButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { EventGuestAvatar } from './EventGuestAvatar';

const withCount = { includeCount: true };
const listStyle = { paddingHorizontal: 16 };
const Gap = () => <Box width={12} />;

export function EventGuestsSummary({ eventId }: { eventId: number }) {
  const [meta] = useModuleExecute(individualEventModule.getEventGuests, { eventId });
  const event = useModuleSelector(eventModule.entitySelector(eventId));
  const openList = useRoute(GroupRoute.GroupEventGuestList, { eventId });
  if (!event) return null;
  const { going, maybe, notGoing, notResponded } = event.guestCounts;
  const counts = [`${going} Going`, `${maybe} Maybe`, `${notGoing} Not Going`, `${notResponded} Invited`];
  return (
    <Box paddingVertical>
      <Box alignItems="center" horizontal justifyContent="space-between" paddingHorizontal>
        <KitText accessibilityRole="header" type="alt2">
          Guest List
        </KitText>
        <TextButton onPress={openList} paddingHorizontal={0} secondary text="view list" textType="text9" />
      </Box>
      <KitText paddingHorizontal type="text10">
        {counts.join(' • ')}
      </KitText>
      {meta.items.length > 0 && (
        <Box height={76} marginTop="sm">
          <List
            cellComponent={EventGuestAvatar}
            cellProps={withCount}
            contentContainerStyle={listStyle}
            horizontal
            items={meta.items as string[]}
            renderSeparator={Gap}
          />
        </Box>
      )}
    </Box>
  );
}
