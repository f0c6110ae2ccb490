/** Navigation throttle: a second press within this many milliseconds is ignored. */
export const NAVIGATION_THROTTLE_WAIT = 500;

/** Runs the first call at once and drops those that follow too fast: they get the result of the one that ran. */
export function throttleNavigate<Args extends unknown[], Result>(
  navigate: (...args: Args) => Result,
  wait = NAVIGATION_THROTTLE_WAIT,
): (...args: Args) => Result {
  let last: { at: number; result: Result } | undefined;
  return (...args) => {
    const at = Date.now();
    // The phone's clock may be set back meanwhile.
    if (!last || Math.abs(at - last.at) >= wait) last = { at, result: navigate(...args) };
    return last.result;
  };
}
