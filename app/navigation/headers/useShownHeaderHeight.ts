import { useHeaderHeight } from '@react-navigation/elements';
import { useState } from 'react';

/** The header's height when it was last shown. */
export function useShownHeaderHeight(): number {
  const height = useHeaderHeight();
  const [shownHeight, setShownHeight] = useState(height);
  if (height > 0 && height !== shownHeight) setShownHeight(height);
  return shownHeight;
}
