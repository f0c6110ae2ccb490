// An open position in detail, with the button to take it.
import { useState } from 'react';
import type { OpenEventPosition } from '@/hmt/core/apiTypes/servingRecords';
import { splitRelationalId } from '@/hmt/core/entities/relationalId';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { formatStandardDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { useLeaveWhenDone, useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { BasicIndividualAvatar } from '@/hmt/kit/people/IndividualAvatar';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { AssociatedTimesSection } from '@/hmt/serving/components/AssociatedTimesSection';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { MessageSchedulerButton } from '@/hmt/serving/components/MessageSchedulerButton';
import { PositionFilesSection } from '@/hmt/serving/components/PositionFilesSection';
import { ScheduleCell } from '@/hmt/serving/components/ScheduleCell';
import { ServingEventCells } from '@/hmt/serving/components/ServingEventCells';
import { familyFilterSelectors } from '@/hmt/serving/model/familyFilter';
import { servingOpenPositionModule } from './servingOpenPositionModule';
import { useTakeOpenPosition } from './takeOpenPosition';

/**
 * The stored position, and afterwards what it was: once taken, it leaves the store before the screen is closed. It is null
 * if somebody else has taken it.
 */
function useOpenPosition(id: string, status: ApiStatus): OpenEventPosition | null {
  const stored = useModuleSelector(servingOpenPositionModule.entitySelector(id));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);
  return stored ?? (status === ApiStatus.Failure ? null : last);
}

export function ServingOpenPositionScreen() {
  const id = useNavigationParam('id', '') as string;
  const [individualId = 0, eventPositionId = 0] = splitRelationalId(id, true);
  const [{ status }, load] = useModuleExecute(servingOpenPositionModule.getOpenPosition, {
    individualId,
    eventPositionId,
  });
  const openPosition = useOpenPosition(id, status);
  const [take] = useTakeOpenPosition(useLeaveWhenDone());
  if (!openPosition) return <UnloadedScreen onRetry={() => void load()} status={status} />;
  const { scheduleId, start } = openPosition.eventPosition;
  return (
    <>
      <ScreenHeader
        rightActions={
          <MessageSchedulerButton
            eventPositionId={eventPositionId}
            scheduleId={scheduleId}
            testID="messageScheduleIcon"
          />
        }
        title={formatStandardDate(start, OWN_OFFSET)}
      />
      <OpenPositionDetails openPosition={openPosition} />
      <FixedActionButton color="green" onPress={() => void take(openPosition)} text="take this opportunity" />
    </>
  );
}

function OpenPositionDetails({ openPosition }: { openPosition: OpenEventPosition }) {
  const { individualId, eventPosition } = openPosition;
  const { event, events = [], position, associatedTimes } = eventPosition;
  return (
    <ScreenScrollView flex hasFixedActionButton padBottom>
      <CardSection marginTop={32}>
        <Box alignItems="center" paddingBottom paddingHorizontal>
          <Box
            backgroundColor={Color.greyLight300}
            borderRadius={16}
            center
            height={32}
            marginTop={-16}
            paddingHorizontal
          >
            <KitText color={Color.primary} type="text10">
              Open Position
            </KitText>
          </Box>
          <OfferedTo individualId={individualId} />
          <KitText accessibilityRole="header" align="center" marginTop type="text2">
            {position.name}
          </KitText>
        </Box>
        <Divider isInset />
        <ServingEventCells events={event ? [event] : events} />
      </CardSection>
      <CardSection>
        <ScheduleCell scheduleId={eventPosition.scheduleId} />
      </CardSection>
      <AssociatedTimesSection associatedTimes={associatedTimes} />
      <PositionFilesSection eventPositionId={eventPosition.id} />
    </ScreenScrollView>
  );
}

/** Only needs saying while others of the family are shown too. */
function OfferedTo({ individualId }: { individualId: number }) {
  const isFamilyShown = useModuleSelector(familyFilterSelectors.hasFamilyFilter);
  const individual = useModuleSelector(individualModule.entitySelector(individualId));
  if (!isFamilyShown || !individual) return null;
  return (
    <Box alignItems="center" marginTop>
      <BasicIndividualAvatar individual={individual} />
      <KitText marginTop="xs">{individual.name}</KitText>
    </Box>
  );
}
