// The value of `CueContext` for a screen whose cues close when it scrolls.
import { useMemo, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useTimeout } from '@/lib/hooks/useTimeout';

export function useScreenCues() {
  const [shouldHideCue, setShouldHideCue] = useState(false);
  useTimeout(() => setShouldHideCue(false), 0, shouldHideCue);

  // Every cue closes the others before it opens. Until one has, scrolling needn't re-render the cards.
  const canCueBeOpen = useRef(false);
  const hideCue = useStableCallback(() => {
    canCueBeOpen.current = true;
    setShouldHideCue(true);
  });
  const hideOpenCue = useStableCallback(() => {
    if (canCueBeOpen.current) setShouldHideCue(true);
    canCueBeOpen.current = false;
  });

  return { cues: useMemo(() => ({ shouldHideCue, hideCue }), [shouldHideCue, hideCue]), hideOpenCue };
}
