import type { ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { formatDate, formatShortTime, OWN_OFFSET } from '@/hmt/kit/format/dates';

interface Props extends CellProps {
  event: ServingEvent;
}

/** A time at which people serve. Further props are the `Cell`'s, and win over its own. */
export function ServingEventCell({ event: { name, start, end }, ...cell }: Props) {
  const weekday = formatDate(start, 'EEEE', OWN_OFFSET);
  return (
    <Cell
      rightContent={<CalendarDateTile date={start} zone={OWN_OFFSET} />}
      subtext={`${formatShortTime(start, OWN_OFFSET)}-${formatShortTime(end, OWN_OFFSET)}`}
      supertext={name ? weekday : undefined}
      text={name || weekday}
      {...cell}
    />
  );
}
