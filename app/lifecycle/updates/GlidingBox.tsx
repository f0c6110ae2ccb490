// A box that glides from each of its shapes to the next.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Covered } from '@/app/design/basics/Covered';

interface Shape {
  /** Points from the edges of its parent. */
  bottom: number;
  left: number;
  right: number;
  height: number;
  borderRadius: number;
  borderColor: string;
  backgroundColor: string;
}

interface Props {
  shape: Shape;
  /** Milliseconds from one shape to the next. */
  duration: number;
  /** Its shape lies outside the screen, so nobody should come upon what it holds. */
  isAway: boolean;
  /** What all shapes have in common. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const isSame = (one: Shape, other: Shape) =>
  (Object.keys(one) as (keyof Shape)[]).every(name => one[name] === other[name]);

export function GlidingBox({ shape, duration, isAway, style, children }: Props) {
  const [way, setWay] = useState(() => ({ from: shape, to: shape, done: new Animated.Value(0) }));
  if (!isSame(way.to, shape)) setWay({ from: way.to, to: shape, done: new Animated.Value(0) });

  useEffect(() => {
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
      pointerEvents={isAway ? 'none' : 'box-none'}
      style={[
        style,
        // The shadow would reach back into the screen.
        isAway && styles.away,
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
      <Covered isCovered={isAway} style={styles.content}>
        {children}
      </Covered>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 }, away: { shadowOpacity: 0 } });
