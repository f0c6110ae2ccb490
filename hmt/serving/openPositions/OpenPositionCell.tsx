// An open position in the list, which can be taken by swiping.
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { formatDate, OWN_OFFSET, shortTimeFormat } from '@/hmt/kit/format/dates';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { SwipeableRow } from '@/hmt/kit/swipe/SwipeableRow';
import { FamilyAvatar } from '@/hmt/serving/components/FamilyAvatar';
import { ServingSwipeActionLabel } from '@/hmt/serving/components/ServingSwipeActionLabel';
import { familyFilterSelectors } from '@/hmt/serving/model/familyFilter';
import { ServingRoute } from '@/hmt/serving/routes';
import { servingOpenPositionModule } from './servingOpenPositionModule';
import { useTakeOpenPosition } from './takeOpenPosition';

export function OpenPositionCell({ id }: { id: string }) {
  const openPosition = useModuleSelector(servingOpenPositionModule.entitySelector(id));
  const isFamilyShown = useModuleSelector(familyFilterSelectors.hasFamilyFilter);
  const open = useRoute(ServingRoute.OpenPosition, { id });
  const [take, isPending] = useTakeOpenPosition();
  // Once taken, it leaves the store before it leaves the list.
  if (!openPosition) return null;
  const { start, position } = openPosition.eventPosition;
  return (
    <SwipeableRow
      leftActions={[
        {
          accessibilityLabel: 'Take',
          isPending,
          onPress: () => take(openPosition),
          text: <ServingSwipeActionLabel text="Take" type="accept" />,
        },
      ]}
      widthOffset={16}
    >
      <Cell
        activeType="opacity"
        elevation={1}
        leftContent={
          isFamilyShown && <FamilyAvatar id={openPosition.individualId} testID="openPositionFamilyAvatar" />
        }
        marginHorizontal
        marginVertical="xs"
        onPress={open}
        rightContent={<CalendarDateTile date={start} rounded zone={OWN_OFFSET} />}
        subtext={formatDate(start, `EEEE, ${shortTimeFormat}`, OWN_OFFSET)}
        testID="openPositionCell"
        text={position.name}
      />
    </SwipeableRow>
  );
}
