/*
 * Glides a box between shapes with React Native's Animated. The state `way` holds the shape it
 * leaves, the shape it goes to and a progress value from 0 to 1. A shape with new values replaces
 * `way` during rendering, the effect then runs the progress to 1, and every animated style is
 * interpolated from that one value.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { GlidingBoxComponent, Shape } from './types';

/**
 * Compares by value, so a parent that builds an equal shape object on each render doesn't start a
 * new glide.
 */
const isSame = (one: Shape, other: Shape) =>
  (Object.keys(one) as (keyof Shape)[]).every(name => one[name] === other[name]);

export const GlidingBox: GlidingBoxComponent = ({ shape, duration, isAway, style, children }) => {
  const [way, setWay] = useState(() => ({ from: shape, to: shape, done: new Animated.Value(0) }));
  // Setting state while rendering makes React render again before it commits, so the new shape is
  // never drawn without its glide. The fresh value starts at 0, which is still the old shape.
  if (!isSame(way.to, shape)) setWay({ from: way.to, to: shape, done: new Animated.Value(0) });

  useEffect(() => {
    // Both are the same object only on the first way, when there is nowhere to glide from.
    if (way.from === way.to) return;
    // The native driver can't animate sizes and colors.
    const glide = Animated.timing(way.done, {
      toValue: 1,
      duration,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    glide.start();
    return () => glide.stop();
  }, [way, duration]);

  const between = (name: keyof Shape) =>
    way.done.interpolate({ inputRange: [0, 1], outputRange: [way.from[name], way.to[name]] as string[] });
  return (
    <Animated.View
      accessibilityElementsHidden={isAway}
      importantForAccessibility={isAway ? 'no-hide-descendants' : 'auto'}
      pointerEvents={isAway ? 'none' : 'box-none'}
      style={[
        style,
        {
          bottom: between('bottom'),
          left: between('left'),
          right: between('right'),
          height: between('height'),
          borderRadius: between('borderRadius'),
          borderColor: between('borderColor'),
          backgroundColor: between('backgroundColor'),
        },
      ]}
    >
      {children}
    </Animated.View>
  );
};
