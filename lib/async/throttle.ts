/** Runs the first call at once and drops those that follow within `wait` milliseconds; they get its result. */
export function throttle<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
  wait: number,
): (...args: Args) => Result {
  let last: { at: number; result: Result } | undefined;
  return (...args) => {
    const at = Date.now();
    // The phone's clock may be set back meanwhile.
    if (!last || Math.abs(at - last.at) >= wait) last = { at, result: callback(...args) };
    return last.result;
  };
}
