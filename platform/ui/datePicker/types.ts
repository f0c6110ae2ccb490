/** All dates are read as calendar days in the device's time zone. */
export interface DateChoice {
  /** The day that is selected at first. */
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Says what the date is for. The system's own dialog has no place for it. */
  label: string;
}

/** An inline picker. Android has none, so use the dialog there. */
export interface DatePickerProps extends DateChoice {
  /** Gets undefined while a browser's field holds an incomplete date, or one outside the limits. */
  onChange(date: Date | undefined): void;
  /** The system's appearance when absent. */
  colorScheme?: 'light' | 'dark';
}

/** Resolves with the chosen day, or with undefined when cancelled. Rejects if it can't open, as on an iPhone. */
export type OpenDateDialog = (choice: DateChoice) => Promise<Date | undefined>;
