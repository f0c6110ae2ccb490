import { memo } from 'react';
import type { EntityId } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { toDateTime } from '@/hmt/kit/format/dates';
import { useRoute } from '@/hmt/kit/navigation/useRoute';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { FamilyAvatar } from '@/hmt/serving/components/FamilyAvatar';
import { familyFilterSelectors } from '@/hmt/serving/model/familyFilter';
import { servingBlockoutDatesModule } from '@/hmt/serving/model/servingBlockoutDatesModule';
import { ServingRoute } from '@/hmt/serving/routes';

interface Props {
  /** The id of a stored blockout date. */
  id: EntityId;
}

/** The row of a blockout date. Renders nothing while it isn't in the store. */
export const ServingBlockoutDateCell = memo(function ServingBlockoutDateCell({ id }: Props) {
  const blockoutDate = useModuleSelector(servingBlockoutDatesModule.entitySelector(id));
  const hasFamilyFilter = useModuleSelector(familyFilterSelectors.hasFamilyFilter);
  const open = useRoute(ServingRoute.BlockoutDate, { id: Number(id) });
  if (!blockoutDate) return null;
  const { individualId, start, end, reason } = blockoutDate;
  return (
    <Cell
      activeType="opacity"
      elevation={1}
      leftContent={hasFamilyFilter && <FamilyAvatar id={individualId} />}
      marginHorizontal
      marginVertical="xs"
      onPress={open}
      rightContent={<Period end={end} start={start} />}
      subtext={reason}
      subtextNumberOfLines={1}
      testID="blockoutCell"
      text="Blockout"
    />
  );
});

/** The first day, and the last one too if there is a full day between the two times. */
function Period({ start, end }: { start: string; end: string }) {
  const first = <CalendarDateTile date={start} rounded testID="blockoutStart" />;
  if (toDateTime(end).diff(toDateTime(start), 'days').days < 1) return first;
  return (
    <Box alignItems="center" horizontal>
      {first}
      {/* Beside an avatar, a small phone has just enough room for the row's text. */}
      <KitText color={Color.secondaryText} paddingHorizontal={1}>
        –
      </KitText>
      <CalendarDateTile date={end} rounded testID="blockoutEnd" />
    </Box>
  );
}
