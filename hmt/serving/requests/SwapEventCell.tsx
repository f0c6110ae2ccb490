import type { SwapEvent } from '@/hmt/core/apiTypes/servingRecords';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { OWN_OFFSET } from '@/hmt/kit/format/dates';
import { ServingEventCell } from '@/hmt/serving/components/ServingEventCell';

interface Props {
  /** The event itself. */
  id: SwapEvent;
  onPress(eventId: number): void;
}

/** The row of a date that the user could serve on instead. */
export const SwapEventCell = ({ id: event, onPress }: Props) => (
  <ServingEventCell
    event={event}
    leftContent={<CalendarDateTile date={event.start} variant="dark" zone={OWN_OFFSET} />}
    onPress={() => onPress(event.id)}
    rightContent={null}
  />
);
