import { useEffect, useRef, useState } from 'react';

/** The same function for as long as its component is there. It calls the latest one that was given. */
export function useStableCallback<Arguments extends unknown[], Result>(
  latest: (...args: Arguments) => Result,
) {
  const current = useRef(latest);
  useEffect(() => {
    current.current = latest;
  });
  const [lasting] = useState(
    () =>
      (...args: Arguments) =>
        current.current(...args),
  );
  return lasting;
}
