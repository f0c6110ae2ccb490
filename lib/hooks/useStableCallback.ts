import { useEffect, useRef, useState } from 'react';

/** Returns a function with a stable identity that always calls the latest callback. */
export function useStableCallback<Arguments extends unknown[], Result>(
  latest: (...args: Arguments) => Result,
) {
  const current = useRef(latest);
  useEffect(() => {
    current.current = latest;
  });
  const [stableCallback] = useState(
    () =>
      (...args: Arguments) =>
        current.current(...args),
  );
  return stableCallback;
}
