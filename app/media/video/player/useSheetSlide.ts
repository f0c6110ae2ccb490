// Hook that slides the sheet under the video between its resting points. It starts by rising to the middle one.
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';

/** Over the video, at its lower edge, or off the screen. */
type SheetPoint = 'top' | 'middle' | 'closed';

export type SheetSlide = ReturnType<typeof useSheetSlide>;

/** `height` is that of the sheet and the video together. `onClosed` is called when the slide down has ended. */
export function useSheetSlide(height: number, videoHeight: number, onClosed: () => void) {
  const offsets = { top: 0, middle: videoHeight, closed: height };
  const [offset] = useState(() => new Animated.Value(height));
  // A new object for each request, so that a short drag slides back to the same point.
  const [goal, setGoal] = useState<{ point: SheetPoint }>({ point: 'middle' });
  const toValue = offsets[goal.point];

  const close = useEffectEvent(onClosed);
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue,
      duration: 300,
      easing: Easing.out(Easing.ease),
      ...motion,
    });
    slide.start(({ finished }) => finished && goal.point === 'closed' && close());
    return () => slide.stop();
  }, [offset, goal, toValue]);

  return { offset, offsets, point: goal.point, slideTo: (point: SheetPoint) => setGoal({ point }) };
}
