export interface DeviceCalendar {
  id: string;
  title: string;
  /** The name of the account or device that it belongs to. */
  source: string;
}

export interface CalendarRule {
  frequency: 'daily' | 'weekly' | 'monthly';
  interval: number;
  /** The last moment at which a date may start, in ISO 8601. Without it, the series is endless. */
  end?: string;
  /**
   * Android ignores this and `monthDays`. Sunday is 1; of a month's dates on that weekday, position 1 is the first
   * and -1 the last, and without a position all count.
   */
  weekdays?: { weekday: number; position?: number }[];
  monthDays?: number[];
}

export interface NewCalendarEntry {
  title: string;
  /** ISO 8601. */
  start: string;
  end: string;
  /** Takes the whole days from `start` to `end`, by their dates in `timezone`. */
  allDay?: boolean;
  /** An IANA name, in which the repeats are reckoned; without it, the phone's own. */
  timezone?: string;
  rule?: CalendarRule;
}

export interface CalendarEntry extends Pick<NewCalendarEntry, 'title' | 'start' | 'end'> {
  id: string;
}

/** These calls need the calendar permission, and reject on failure. */
export interface DeviceCalendars {
  /** Those that hold events and take new ones. */
  list(): Promise<DeviceCalendar[]>;
  getDefault(): Promise<DeviceCalendar>;
  /** Gives the entry's id. */
  addEntry(calendarId: string, entry: NewCalendarEntry): Promise<string>;
  /** With all of its repeats. Removing one that is no longer there succeeds. */
  removeEntry(id: string): Promise<void>;
  /** Those that take place between two moments, in ISO 8601. */
  listEntries(calendarId: string, from: string, to: string): Promise<CalendarEntry[]>;
}
