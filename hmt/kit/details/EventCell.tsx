import { useMemo } from 'react';
import { Cell, type CellProps } from '@/hmt/kit/cells/Cell';
import { formatDate, formatShortTime, isAllDayRange } from '@/hmt/kit/format/dates';
import { filterJoin } from './address';
import { CalendarDateTile } from './CalendarDateTile';

interface Props extends CellProps {
  /** ISO 8601, as is the end. */
  start: string;
  end: string;
  name: string;
  /** In which the times are shown; by default the phone's. */
  zone?: string;
}

/** The row of an event. Its other props are those of the `Cell`, and win over its own. */
export function EventCell({ start, end, name, zone, ...cell }: Props) {
  const time = useMemo(
    () =>
      filterJoin(', ', [
        formatDate(start, 'EEEE', zone),
        isAllDayRange(start, end, zone) ? 'All Day Event' : formatShortTime(start, zone),
      ]),
    [start, end, zone],
  );
  return (
    <Cell
      leftContent={<CalendarDateTile date={start} variant="dark" zone={zone} />}
      subtext={time}
      text={name}
      {...cell}
    />
  );
}
