import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { formatISO8601Date } from '@/hmt/kit/format/dates';
import {
  CalendarListContextProvider,
  type CalendarListContextType,
  CalendarListContextTypeUpdateSource,
} from './CalendarListContext';
import { addDays, addMonths, getMonthWeeks, getWeek } from './days';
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

const sections = ['February 3', 'February 10', 'February 28'].map(title => ({ title, data: [1] }));
const february = new Date(2028, 1, 20);

function openList(selected: Partial<CalendarListContextType> = {}) {
  const setSelectedDate = jest.fn();
  let finishMeasuring = () => {};
  const measured = new Promise<void>(resolve => {
    finishMeasuring = resolve;
  });
  const scrollToLocation = jest.fn(() => measured);
  const context = {
    date: february,
    selectedDate: null,
    updateSource: null,
    setDate: jest.fn(),
    setSelectedDate,
    ...selected,
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <CalendarListContextProvider value={context}>{children}</CalendarListContextProvider>
  );
  const { result } = renderHook(
    () => {
      const [onActiveSectionChange, listRef] = useCalendarListScrollHandler(sections, '2028-02-20');
      listRef.current = { scrollToLocation, scrollToOffset: jest.fn() };
      return onActiveSectionChange;
    },
    { wrapper },
  );
  return {
    setSelectedDate,
    scrollToLocation,
    scrollPast: result.current,
    finishMeasuring,
  };
}

test.each([
  ['February 10', '2028-02-10'],
  ['February 29', '2028-02-29'],
  ['March 2', '2028-02-29'],
  ['January 30', '2028-02-01'],
  ['December 30', '2028-02-01'],
  ['', null],
])('a list that shows "%s" at its top selects %s in next year’s February', (title, day) => {
  const { setSelectedDate, scrollPast } = openList();
  scrollPast(title);
  const [date, source] = setSelectedDate.mock.calls[0];
  expect([date && formatISO8601Date(date), source]).toEqual([day, 'listScroll']);
});

test.each([
  [10, 1],
  [27, 1],
  [1, 0],
])(
  'a press on the %sth scrolls to section %s, and what the list passes selects nothing',
  async (day, sectionIndex) => {
    jest.useFakeTimers();
    const selected = { selectedDate: new Date(2028, 1, day), updateSource: dayPress };
    const { setSelectedDate, scrollToLocation, scrollPast, finishMeasuring } = openList(selected);
    expect(scrollToLocation).toHaveBeenCalledWith({ sectionIndex, itemIndex: 0, animated: true });
    act(() => jest.advanceTimersByTime(5000));
    scrollPast('February 3');
    expect(setSelectedDate).not.toHaveBeenCalled();
    finishMeasuring();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    scrollPast('February 3');
    expect(setSelectedDate).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  },
);
