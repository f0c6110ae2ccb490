// Keeps a calendar's selected day and its list in step. The current month begins at today, or else at the next day that
// has something, and other months at their first one.
import { DateTime } from 'luxon';
import { useEffect, useMemo, useRef } from 'react';
import { toDateTime } from '@/hmt/kit/format/dates';
import type { SectionListHandle } from '@/hmt/kit/lists/SectionList';
import type { Section } from '@/hmt/kit/lists/sections';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { CalendarListContextTypeUpdateSource, useCalendarListContext } from './CalendarListContext';

const { dayPress, listScroll } = CalendarListContextTypeUpdateSource;

/** How long an animated scroll can take, at the end of which the list may show an earlier day at its top. */
const SCROLL_TIME = 1000;

/** The day of a title such as "March 8", which has no year of its own: the one nearest to the shown day. */
function parseTitle(title: string, shown: DateTime): DateTime {
  const day = DateTime.fromFormat(`${title} ${shown.year}`, 'MMMM d yyyy', { locale: 'en-US' });
  const months = day.month - shown.month;
  return Math.abs(months) > 6 ? day.minus({ years: Math.sign(months) }) : day;
}

/** The section of that day, or else the last one before it, or else the first. */
function findSection(sections: readonly Section[], day: DateTime): number {
  const times = sections.map(({ title }) => parseTitle(title, day).toMillis());
  const time = day.startOf('day').toMillis();
  const exact = times.indexOf(time);
  return exact >= 0
    ? exact
    : Math.max(
        0,
        times.findLastIndex(other => other < time),
      );
}

/** Where the current month begins, or -1. */
export function findNextSection(sections: readonly Section[], date: Date, today: string): number {
  const shown = toDateTime(date);
  if (shown.toFormat('yyyy-MM') !== today.slice(0, 7)) return -1;
  return sections.findIndex(({ title }) => {
    const day = parseTitle(title, shown);
    return day.hasSame(shown, 'month') && day.toISODate()! >= today;
  });
}

/** Takes today as "yyyy-MM-dd". */
export function useCalendarListScrollHandler(sections: readonly Section[], today: string) {
  const { date, selectedDate, updateSource, setSelectedDate } = useCalendarListContext();
  const listRef = useRef<SectionListHandle>(null);
  const isScrolling = useRef(false);

  // While a month loads, the list can still be that of another one.
  const loadedMonth = useMemo(() => {
    const shown = toDateTime(date);
    const isLoaded = sections.some(({ title }) => parseTitle(title, shown).hasSame(shown, 'month'));
    return isLoaded ? shown.toFormat('yyyy-MM') : undefined;
  }, [sections, date]);
  const begunMonths = useRef(0);
  const begin = useStableCallback(() => {
    begunMonths.current += 1;
    const next = sections[findNextSection(sections, date, today)];
    // Until the list gets there, it would select the day at its top.
    isScrolling.current = Boolean(next);
    if (next) setSelectedDate(parseTitle(next.title, toDateTime(date)).toJSDate());
    // It is still where the last month was left.
    else listRef.current?.scrollToOffset({ offset: 0, animated: false });
  });
  useEffect(() => {
    if (loadedMonth) begin();
  }, [loadedMonth, begin]);

  const scrollTo = useStableCallback(async (day: Date) => {
    if (!sections.length) return;
    isScrolling.current = true;
    // A new list begins there.
    if (begunMonths.current === 1 && !updateSource) return;
    const sectionIndex = findSection(sections, toDateTime(day));
    // An animation would show all the days that are over, and can be cut short while the rows are still rendered.
    const animated = updateSource === dayPress;
    await listRef.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated });
  });
  useEffect(() => {
    if (!selectedDate || updateSource === listScroll) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    // The list first measures the rows on its way, for as long as the phone needs.
    void scrollTo(selectedDate).then(() => {
      if (isOver) return;
      timer = setTimeout(() => {
        isScrolling.current = false;
      }, SCROLL_TIME);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [selectedDate, updateSource, scrollTo]);

  const onActiveSectionChange = useStableCallback((title: string) => {
    if (isScrolling.current) return;
    if (!title) return setSelectedDate(null, listScroll);
    const shown = toDateTime(date);
    const day = parseTitle(title, shown);
    if (!day.isValid) return;
    const nearest = day > shown ? shown.endOf('month') : shown.startOf('month');
    setSelectedDate((day.month === shown.month ? day : nearest).toJSDate(), listScroll);
  });
  return [onActiveSectionChange, listRef] as const;
}
