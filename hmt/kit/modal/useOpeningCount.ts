import { useState } from 'react';

/** How often a modal has been opened: the `key` of a form that starts from the stored values each time. */
export function useOpeningCount(isVisible: boolean): number {
  const [opening, setOpening] = useState({ count: 0, isVisible });
  if (opening.isVisible !== isVisible) {
    setOpening({ count: opening.count + (isVisible ? 1 : 0), isVisible });
  }
  return opening.count;
}
