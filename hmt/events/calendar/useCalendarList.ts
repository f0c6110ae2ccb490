// The dates of a calendar from one day on, which load by ranges of days. A range is longer the fewer dates there are.
import { useEffect, useMemo, useRef } from 'react';
import { ApiStatus, defaultModuleState } from '@/hmt/core/entities/status';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { eventOccurrenceModule } from '@/hmt/events/model/eventOccurrenceModule';
import { addDays } from '@/hmt/kit/calendar/days';
import { formatDate, OWN_OFFSET } from '@/hmt/kit/format/dates';
import { getSectionListSections } from '@/hmt/kit/lists/sections';
import { useIsMounted } from '@/lib/hooks/useIsMounted';
import { useMount } from '@/lib/hooks/useMount';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { restrictToRange } from '@/lib/restrictToRange';

const { getCalendar } = eventOccurrenceModule;

/**
 * After so many empty ranges in a row there is nothing more to come. Every three months on the 31st, an event can pause for
 * nine months.
 */
const MAX_EMPTY_RANGES = 10;

export interface DateRange {
  /** The first day, "yyyy-MM-dd". */
  start: string;
  /** From the first day to the last, which is included. */
  days: number;
  /** From 1 on. */
  page: number;
  emptyRanges: number;
}

export const getFirstRange = (start: string): DateRange => ({ start, days: 14, page: 1, emptyRanges: 0 });

const getLastDay = ({ start, days }: DateRange): string => addDays(start, days);

/** The range that follows one in which there were so many dates. */
export function getNextRange(range: DateRange, count: number): DateRange {
  const { days, page, emptyRanges } = range;
  const isFitting = count >= 10 && count <= 25;
  return {
    start: addDays(getLastDay(range), 1),
    days: isFitting ? days : restrictToRange(Math.floor((days * 25) / count), 1, 30),
    page: page + 1,
    emptyRanges: count ? 0 : emptyRanges + 1,
  };
}

/** One for each month. The dates keep the order in which they came. */
export function useCalendarListSections(id: number, isEventCalendar: boolean) {
  const occurrences = useModuleSelector(getCalendar.itemsSelector({ id, isEventCalendar }));
  return useMemo(
    () =>
      getSectionListSections(
        occurrences,
        ({ start }) => formatDate(start, 'LLLL yyyy', OWN_OFFSET),
        occurrence => occurrence.id,
      ),
    [occurrences],
  );
}

interface Run {
  next: DateRange;
  isLoading: boolean;
  /** Set if the list has reported its end while a range was loading. */
  isAtEnd: boolean;
}

/** Starts afresh on mount, and when the list is reset. `start` is a day. */
export function useCalendarListPaging(
  id: number,
  status: ApiStatus,
  isEventCalendar: boolean,
  start: string,
) {
  const dispatch = useModuleDispatch();
  const isMounted = useIsMounted();
  const run = useRef<Run>(undefined);

  const load = useStableCallback(async () => {
    const own = run.current;
    if (!own || own.isLoading) return;
    own.isLoading = true;
    do {
      own.isAtEnd = false;
      const { next } = own;
      const { data, error } = await dispatch(getCalendar.execute, {
        id,
        isEventCalendar,
        start: next.start,
        end: getLastDay(next),
        page: next.page > 1 ? next.page : undefined,
      });
      if (error || run.current !== own || !isMounted.current) break;
      own.next = getNextRange(next, data?.length ?? 0);
      // An empty range adds no row, so the list doesn't report its end again.
    } while (own.next.emptyRanges < MAX_EMPTY_RANGES && (own.isAtEnd || own.next.emptyRanges > 0));
    own.isLoading = false;
  });

  useMount(() => {
    dispatch(getCalendar.actions.setProperties(defaultModuleState, { id, isEventCalendar }));
  });
  const isReset = status === ApiStatus.NotStarted;
  useEffect(() => {
    if (!isReset) return;
    run.current = { next: getFirstRange(start), isLoading: false, isAtEnd: false };
    void load();
  }, [isReset, load, start]);

  const onEndReached = useStableCallback(() => {
    const { isLoading = false, next } = run.current ?? {};
    if (isLoading) run.current!.isAtEnd = true;
    else if (status === ApiStatus.Success && next && next.emptyRanges < MAX_EMPTY_RANGES) void load();
  });
  return { onEndReached, retry: load };
}

export function useCalendarList(id: number, isEventCalendar: boolean, start: string) {
  const meta = useModuleSelector(getCalendar.metaSelector({ id, isEventCalendar }));
  const sections = useCalendarListSections(id, isEventCalendar);
  const paging = useCalendarListPaging(id, meta.status, isEventCalendar, start);
  return { meta, sections, ...paging };
}
