// The audio player's skip intervals in seconds, also used by the lock-screen controls.
export const SKIP_FORWARD_SECONDS = 30;
export const SKIP_BACKWARD_SECONDS = 10;

/** Where a skip from `position` leads. The duration is 0 or absent while it is unknown, as with a radio stream. */
export const getSkipTarget = (position: number, seconds: number, duration?: number | null) =>
  Math.max(Math.min(position + seconds, duration || Number.POSITIVE_INFINITY), 0);
