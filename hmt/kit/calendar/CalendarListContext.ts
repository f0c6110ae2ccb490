// What a calendar and the list below it share.
import { createContext, useContext } from 'react';
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { getNow } from '@/hmt/kit/format/now';
import { noop } from '@/lib/noop';

/** Who has selected a day. */
export const CalendarListContextTypeUpdateSource = {
  dayPress: 'dayPress',
  listScroll: 'listScroll',
} as const;
export type CalendarListContextTypeUpdateSource = ValueOf<typeof CalendarListContextTypeUpdateSource>;

export interface CalendarListContextType {
  /** In the month or week that is shown. */
  date: Date;
  selectedDate: Date | null;
  updateSource: CalendarListContextTypeUpdateSource | null;
  /** Takes a date or an ISO 8601 text. */
  setDate(value: Date | string): void;
  setSelectedDate(value: Date | string | null, source?: CalendarListContextTypeUpdateSource): void;
}

const CalendarListContext = createContext<CalendarListContextType>({
  date: getNow(),
  selectedDate: null,
  updateSource: null,
  setDate: noop,
  setSelectedDate: noop,
});

export const CalendarListContextProvider = CalendarListContext.Provider;
export const useCalendarListContext = () => useContext(CalendarListContext);
