// Shows its children while `in` is true, and fades them out and in when it changes.
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';
import { AnimatedView } from './Box';
import { getHiddenProps } from './hidden';

interface Props extends ComponentProps<typeof AnimatedView> {
  in: boolean;
  /** Also fades in when it is mounted. */
  appears?: boolean;
  /** In milliseconds. */
  duration?: number;
}

/** Faded out, the children keep their room, but can neither be used nor be read out. */
export function Fade({ in: isIn, appears = false, duration = 200, style, ...box }: Props) {
  const [opacity] = useState(() => new Animated.Value(isIn && !appears ? 1 : 0));
  const wasIn = useRef(isIn && !appears);
  useEffect(() => {
    if (wasIn.current === isIn) return;
    wasIn.current = isIn;
    Animated.timing(opacity, { toValue: isIn ? 1 : 0, duration, ...motion }).start();
  }, [isIn, duration, opacity]);
  return (
    <AnimatedView
      {...box}
      {...getHiddenProps(!isIn)}
      pointerEvents={isIn ? box.pointerEvents : 'none'}
      style={[style, { opacity }]}
    />
  );
}
