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
}

/** The row of an event. Its other props are those of the `Cell`, and win over its own. */
export function EventCell({ start, end, name, ...cell }: Props) {
  const time = useMemo(
    () =>
      filterJoin(', ', [
        formatDate(start, 'EEEE'),
        isAllDayRange(start, end) ? 'All Day Event' : formatShortTime(start),
      ]),
    [start, end],
  );
  return (
    <Cell
      leftContent={<CalendarDateTile date={start} variant="dark" />}
      subtext={time}
      text={name}
      {...cell}
    />
  );
}
