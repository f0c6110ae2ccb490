// Tracks a drag of the slider, and reports a step by keyboard or screen reader as a whole drag.
import { useRef, useState } from 'react';
import type { SlidingCallbacks } from './types';

export function useSliding({ onSlidingStart, onValueChange, onSlidingComplete }: SlidingCallbacks) {
  // A drag's first change can arrive before the render that its start has caused.
  const isHeld = useRef(false);
  const [heldValue, setHeldValue] = useState<number>();

  function start(value: number) {
    isHeld.current = true;
    setHeldValue(value);
    onSlidingStart?.(value);
  }

  function complete(value: number) {
    if (!isHeld.current) return;
    isHeld.current = false;
    setHeldValue(undefined);
    onSlidingComplete?.(value);
  }

  function change(value: number) {
    const isStep = !isHeld.current;
    if (isStep) start(value);
    setHeldValue(value);
    onValueChange?.(value);
    if (isStep) complete(value);
  }

  return { heldValue, start, change, complete };
}
