/** The name of the phone's time zone, such as "Europe/Berlin". */
export const guessTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;
