// The value of `CueContext` for a screen whose cues close when it scrolls.
import { useMemo, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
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

  /** A browser reports the end of each scroll once more, when the user may already have opened a cue. */
  const lastOffset = useRef(0);
  const onScroll = useStableCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    if (y !== lastOffset.current) hideOpenCue();
    lastOffset.current = y;
  });

  const cues = useMemo(() => ({ shouldHideCue, hideCue }), [shouldHideCue, hideCue]);
  return { cues, onScrollBeginDrag: hideOpenCue, onScroll };
}
