export const getNow = (): Date => new Date();

/** In UTC, with milliseconds. */
export const getNowISO = (): string => getNow().toISOString();
