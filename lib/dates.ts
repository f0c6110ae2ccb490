// Plain `Date` helpers for slices and sagas, which load at start-up and so can't import luxon.

export const isValidDate = (value: unknown): value is Date =>
  value instanceof Date && !Number.isNaN(value.getTime());

export const fromUnixSeconds = (seconds: number) => new Date(seconds * 1000);

/** Rounded down; NaN for an invalid date. */
export const toUnixSeconds = (date: Date) => Math.floor(date.getTime() / 1000);
