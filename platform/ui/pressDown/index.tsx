import { useState } from 'react';
import { Animated } from 'react-native';
import { motion } from '@/platform/ui/animation/motion';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { PressDownTouchableComponent } from './types';

const AnimatedTouchable = Animated.createAnimatedComponent(TouchableOpacity);

export const PressDownTouchable: PressDownTouchableComponent = ({
  activeScale,
  activeScaleX,
  activeScaleY,
  activeTranslateY,
  onPressIn,
  onPressOut,
  style,
  ...touchable
}) => {
  /** 1 at rest, 0 while it is held. */
  const [rest] = useState(() => new Animated.Value(1));
  const moveTo = (toValue: number) => Animated.timing(rest, { toValue, duration: 100, ...motion }).start();

  const from = (held: number, released: number) =>
    rest.interpolate({ inputRange: [0, 1], outputRange: [held, released] });
  const transform = [
    activeTranslateY !== undefined && { translateY: from(activeTranslateY, 0) },
    activeScale !== undefined && { scale: from(activeScale, 1) },
    activeScaleX !== undefined && { scaleX: from(activeScaleX, 1) },
    activeScaleY !== undefined && { scaleY: from(activeScaleY, 1) },
  ].filter(step => step !== false);

  return (
    <AnimatedTouchable
      {...touchable}
      activeOpacity={1}
      onPressIn={event => {
        moveTo(0);
        onPressIn?.(event);
      }}
      onPressOut={event => {
        moveTo(1);
        onPressOut?.(event);
      }}
      style={[style, { transform }]}
    />
  );
};
