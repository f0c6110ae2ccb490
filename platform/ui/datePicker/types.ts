/** All dates are read in the device's time zone. */
export interface DateChoice {
  /** What is selected at first. A chosen day keeps its time of day, and a chosen time its day. */
  value: Date;
  /** "date" when absent. */
  mode?: 'date' | 'time';
  minimumDate?: Date;
  maximumDate?: Date;
  /** The minutes that a time can have. */
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  /** Says what the date is for. The system's own dialog has no place for it. */
  label: string;
}

/** An inline picker. Android has none, so use the dialog there. */
export interface DatePickerProps extends DateChoice {
  /** Gets undefined while a browser's field holds an incomplete date, or one outside the limits. */
  onChange(date: Date | undefined): void;
  /** The system's appearance when absent. */
  colorScheme?: 'light' | 'dark';
  testID?: string;
}

/**
 * Resolves with the chosen date, or with undefined when cancelled. Rejects if it can't open, as on an iPhone. The
 * signal closes the dialog as if it were cancelled.
 */
export type OpenDateDialog = (choice: DateChoice, signal?: AbortSignal) => Promise<Date | undefined>;
