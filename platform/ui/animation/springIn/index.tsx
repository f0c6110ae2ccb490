/*
 * Springs its children vertically from one offset to another, starting when they mount. One
 * Animated.Value lasts as long as the component, so a new `to` springs on from the current offset,
 * while a later `from` has no effect.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';
import type { SpringInComponent } from './types';

export const SpringIn: SpringInComponent = ({ from, to, style, children }) => {
  const [offset] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const spring = Animated.spring(offset, { toValue: to, ...motion });
    spring.start();
    return () => spring.stop();
  }, [offset, to]);
  return <Animated.View style={[style, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>;
};
