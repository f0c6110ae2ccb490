// Hook for a cue's visibility: shown on demand, hidden after ten seconds or when its screen dismisses it.
import { useContext, useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { CueContext } from './CueContext';

const shownFor = 10_000;

export function useCue() {
  const { shouldHideCue, hideCue: hideCuesOfScreen } = useContext(CueContext);
  /** The control that the cue points at writes itself into it. */
  const cueAnchorRef = useRef<ViewInstance>(null);
  const [isCueVisible, setIsCueVisible] = useState(false);
  /** What the last `showCue` that passed something has passed. */
  const [inputs, setInputs] = useState<unknown>(null);

  const hideCue = () => setIsCueVisible(false);

  const showCue = (given?: unknown) => {
    hideCuesOfScreen();
    // Not before the others are closed, or it would close with them.
    setTimeout(() => {
      setIsCueVisible(true);
      if (given !== undefined) setInputs(() => given);
    });
  };

  useEffect(() => {
    if (shouldHideCue) setIsCueVisible(false);
  }, [shouldHideCue]);

  useTimeout(hideCue, shownFor, isCueVisible);

  return { cueAnchorRef, showCue, hideCue, isCueVisible, inputs };
}
