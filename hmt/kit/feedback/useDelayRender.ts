import { useEffect, useState } from 'react';

/** False at first, and true from `delay` milliseconds on. Holds back heavy content until the screen is there. */
export function useDelayRender(delay = 0): boolean {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return isDue;
}
