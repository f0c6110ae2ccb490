import { throttle } from '@/lib/async/throttle';

/** Navigation throttle: a second press within this many milliseconds is ignored. */
export const NAVIGATION_THROTTLE_WAIT = 500;

export const throttleNavigate = <Args extends unknown[], Result>(
  navigate: (...args: Args) => Result,
  wait = NAVIGATION_THROTTLE_WAIT,
): ((...args: Args) => Result) => throttle(navigate, wait);
