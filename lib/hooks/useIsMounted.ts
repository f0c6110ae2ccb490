import { useEffect, useRef } from 'react';

/** A ref that is true while the component is mounted. */
export function useIsMounted(): Readonly<{ current: boolean }> {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
}
