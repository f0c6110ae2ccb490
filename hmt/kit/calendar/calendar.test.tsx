import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren, useState } from 'react';
import { parseISOString } from '@/hmt/kit/format/dates';
import {
  CalendarListContextProvider,
  type CalendarListContextType,
  CalendarListContextTypeUpdateSource,
} from './CalendarListContext';
import { getDaySections } from './daySections';
import { addDays, addMonths, getMonthWeeks, getPeriod, getWeek } from './days';
import { useCalendarListScrollHandler } from './useCalendarListScrollHandler';

const { dayPress } = CalendarListContextTypeUpdateSource;

test('days, weeks and months, across the change of the clocks and the year', () => {
  expect(addDays('2027-03-13', 2)).toBe('2027-03-15');
  expect(addMonths('2026-12-31', 2)).toBe('2027-02-01');
  expect(getWeek('2027-01-01')[0]).toBe('2026-12-27');
  const march = getMonthWeeks('2027-03-31');
  expect(march.map(week => week.findIndex(Boolean))).toEqual([1, 0, 0, 0, 0]);
  expect(march.flat().filter(Boolean)).toHaveLength(31);
});

const sections = getDaySections(
  ['2027-12-30', '2028-01-30', '2028-02-03', '2028-02-10', '2028-02-28', '2028-03-02'].map(start => ({
    start,
  })),
  () => 1,
);
const february = new Date(2028, 1, 20);

type Selection = Pick<CalendarListContextType, 'selectedDate' | 'updateSource'>;
const nothing: Selection = { selectedDate: null, updateSource: null };
type Props = PropsWithChildren<{ first: Selection; onSelect: CalendarListContextType['setSelectedDate'] }>;

function February({ first, onSelect, children }: Props) {
  const [selection, setSelection] = useState(first);
  const context: CalendarListContextType = {
    ...selection,
    date: february,
    setDate: jest.fn(),
    setSelectedDate(selectedDate, updateSource) {
      onSelect(selectedDate, updateSource);
      setSelection({
        selectedDate: selectedDate ? parseISOString(selectedDate) : null,
        updateSource: updateSource ?? null,
      });
    },
  };
  return <CalendarListContextProvider value={context}>{children}</CalendarListContextProvider>;
}

function openList(first = nothing, today = '2027-12-28', days = sections) {
  const onSelect = jest.fn();
  let finishMeasuring = () => {};
  const measured = new Promise<void>(resolve => {
    finishMeasuring = resolve;
  });
  const scrollToLocation = jest.fn(() => measured);
  const { result, rerender } = renderHook(
    (shown: typeof sections) => {
      const [onActiveSectionChange, listRef, firstSection, listKey] = useCalendarListScrollHandler(
        shown,
        getPeriod('2028-02-20', 'month'),
        today,
      );
      listRef.current = { scrollToLocation };
      return { onActiveSectionChange, firstSection, listKey };
    },
    {
      initialProps: days,
      wrapper: ({ children }: PropsWithChildren) => (
        <February first={first} onSelect={onSelect}>
          {children}
        </February>
      ),
    },
  );
  return {
    onSelect,
    scrollToLocation,
    scrollPast: (title: string) => act(() => result.current.onActiveSectionChange(title)),
    finishMeasuring,
    rerender,
    readList: () => result.current,
  };
}

test.each([
  ['February 10', '2028-02-10'],
  ['March 2', '2028-02-29'],
  ['January 30', '2028-02-01'],
  ['December 30', '2028-02-01'],
  ['', null],
])('a list that shows "%s" at its top selects %s in next year’s February', (title, day) => {
  const { onSelect, scrollPast } = openList();
  scrollPast(title);
  expect(onSelect.mock.calls[0]).toEqual([day, 'listScroll']);
});

test('the current month begins at the next day, which stays selected if too little follows for it to be at the top', () => {
  jest.useFakeTimers();
  const { onSelect, scrollToLocation, scrollPast } = openList(undefined, '2028-02-20');
  scrollPast('February 10');
  expect(onSelect.mock.calls).toEqual([['2028-02-28']]);
  // The list is there already.
  expect(scrollToLocation).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('a list that was emptied gets a new one, which begins at today; that of another month scrolls there', () => {
  const { readList, rerender, scrollToLocation } = openList(undefined, '2028-02-20', []);
  const lists = [sections, [], sections, sections.slice(0, 1), sections].map(days => {
    rerender(days);
    return [readList().listKey, scrollToLocation.mock.calls.length];
  });
  expect(lists).toEqual([
    [1, 0],
    [1, 0],
    [2, 0],
    [2, 0],
    [2, 1],
  ]);
});

test('the current month begins where the user was when it loads again, as after a deletion', async () => {
  jest.useFakeTimers();
  const { readList, rerender, scrollPast } = openList(undefined, '2028-02-20');
  expect(readList().firstSection).toBe(4);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  scrollPast('February 10');
  rerender([]);
  scrollPast('');
  rerender(sections);
  expect(readList().firstSection).toBe(3);
  jest.useRealTimers();
});

test.each([
  [10, 3],
  [27, 3],
  [1, 1],
])(
  'a press on the %sth scrolls to section %s, and what the list passes selects nothing',
  async (day, sectionIndex) => {
    jest.useFakeTimers();
    const selected = { selectedDate: new Date(2028, 1, day), updateSource: dayPress };
    const { onSelect, scrollToLocation, scrollPast, finishMeasuring } = openList(selected);
    expect(scrollToLocation).toHaveBeenCalledWith({ sectionIndex, itemIndex: 0, animated: true });
    act(() => jest.advanceTimersByTime(5000));
    scrollPast('February 3');
    expect(onSelect).not.toHaveBeenCalled();
    finishMeasuring();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    scrollPast('February 3');
    expect(onSelect).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  },
);
