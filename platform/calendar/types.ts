export interface CalendarEvent {
  title?: string;
  /** ISO 8601. */
  start_time: string;
  end_time: string;
  all_day?: boolean;
}

export interface CalendarBridge {
  /** Whether the event was saved in the phone's calendar; never rejects. */
  createEvent(event: CalendarEvent): Promise<boolean>;
}
