// The dates on which somebody in the same team would swap with the user.
import { useMemo } from 'react';
import type { SwapEvent } from '@/hmt/core/apiTypes/servingRecords';
import { ApiStatus } from '@/hmt/core/entities/status';
import { useListApiRequest } from '@/hmt/core/entities/useApiRequest';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { UnloadedScreen } from '@/hmt/kit/gate/UnloadedScreen';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import { getSectionListSections } from '@/hmt/kit/lists/sections';
import { useModal } from '@/hmt/kit/modal/useModal';
import { useNavigationParam } from '@/hmt/kit/navigation/hooks';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ServingEventCell } from '@/hmt/serving/components/ServingEventCell';
import { SwapEventReviewModal } from './SwapEventReviewModal';

const title = 'Swap With Someone';
const getMonth = ({ start }: SwapEvent) => formatDate(start, 'MMMM yyyy', OWN_OFFSET);
const getEvent = (event: SwapEvent) => event;

export function ServingSwapAssignmentScreen() {
  const assignmentId = useNavigationParam('assignmentId', '');
  const requestConfig = useMemo(
    () => ({
      url: `scheduling/assignments/${assignmentId}/available_event_swaps`,
      params: { perPage: 100 },
    }),
    [assignmentId],
  );
  const [{ items, entities }, status, fetch] = useListApiRequest<SwapEvent>(requestConfig);
  const sections = useMemo(() => getSectionListSections(items, getMonth, getEvent), [items]);
  const { render, open } = useModal(SwapEventReviewModal);
  const cellProps = useMemo(
    () => ({ onPress: (eventId: number) => void open({ swapEvent: entities[eventId], assignmentId }) }),
    [open, entities, assignmentId],
  );

  if (status !== ApiStatus.Success) {
    return <UnloadedScreen onRetry={() => fetch()} status={status} title={title} />;
  }
  return (
    <>
      <ScreenHeader title={title} />
      {sections.length > 0 ? (
        <>
          <KitText align="center" padding="xl" type="text2">
            Which date would you like to swap for?
          </KitText>
          <SectionList
            cellComponent={SwapEventCell}
            cellProps={cellProps}
            sections={sections}
            variant="elevated"
          />
          {render()}
        </>
      ) : (
        <EmptyState
          icon="WarningTriangleFilled"
          subtitle="There doesn’t seem to be anyone with an available assignment to swap with at this time."
          title="There's Nothing Here"
        />
      )}
    </>
  );
}

interface CellProps {
  /** The event itself. */
  id: SwapEvent;
  onPress(eventId: number): void;
}

/** The row of a date that the user could serve on instead. */
const SwapEventCell = ({ id: event, onPress }: CellProps) => (
  <ServingEventCell
    event={event}
    leftContent={<CalendarDateTile date={event.start} variant="dark" zone={OWN_OFFSET} />}
    onPress={() => onPress(event.id)}
    rightContent={null}
  />
);
