/*
 * Turns its children upright when they mount, by running an angle from `from` to 0 degrees. The
 * angle is created once, so a later `from` has no effect.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';
import type { TurnInComponent } from './types';

export const TurnIn: TurnInComponent = ({ from, duration, children }) => {
  const [angle] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const turn = Animated.timing(angle, { toValue: 0, duration, easing, ...motion });
    turn.start();
    return () => turn.stop();
  }, [angle, duration]);
  // A rotation needs a unit, so the number becomes text: -90 gives '-90deg'.
  const rotate = angle.interpolate({ inputRange: [-360, 360], outputRange: ['-360deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
};
