import type { ServingEvent } from '@/hmt/core/apiTypes/servingRecords';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { CalendarDateTile } from '@/hmt/kit/details/CalendarDateTile';
import { formatDate, formatShortTime } from '@/hmt/kit/format/dates';

interface Props extends CellProps {
  event: ServingEvent;
}

/** A time at which people serve. Further props are the `Cell`'s, and win over its own. */
export function ServingEventCell({ event: { name, start, end }, ...cell }: Props) {
  const weekday = formatDate(start, 'EEEE');
  return (
    <Cell
      rightContent={<CalendarDateTile date={start} />}
      subtext={`${formatShortTime(start)}-${formatShortTime(end)}`}
      supertext={name ? weekday : undefined}
      text={name || weekday}
      {...cell}
    />
  );
}
