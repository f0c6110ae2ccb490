/**
 * Whether a recording goes on at a stored position, in seconds. It would end at once if it was left at its end, or if the
 * church has replaced it by a shorter one. Players round, so that the last second counts as the end. The duration is 0 or
 * no number while it is unknown.
 */
export const canResumeAt = (position: number, duration: number): boolean =>
  position > 0 && !(duration > 0 && position >= duration - 1);
