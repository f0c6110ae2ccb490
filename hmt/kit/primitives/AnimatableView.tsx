// A `Box` that animates changes of some of its colors or lengths.
import { type ComponentProps, useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useStyleProps } from '@/hmt/kit/style/styleProps';
import { type Box, boxStyleProps } from './Box';

type Entry = keyof ViewStyle;
type Values = Partial<Record<Entry, string | number>>;

interface Props extends ComponentProps<typeof Box> {
  /** The style properties whose changes are animated. */
  transition: readonly Entry[];
  /** In milliseconds. */
  duration?: number;
}

export function AnimatableView({ transition, duration = 150, ...box }: Props) {
  const view = useStyleProps(box, boxStyleProps);
  const flat = StyleSheet.flatten<StyleProp<ViewStyle>>(view.style) ?? {};
  const values: Values = Object.fromEntries(
    transition.filter(name => flat[name] !== undefined).map(name => [name, flat[name]]),
  );

  const [way, setWay] = useState(() => ({ from: values, to: values, done: new Animated.Value(1) }));
  if (transition.some(name => way.to[name] !== values[name])) {
    setWay({ from: way.to, to: values, done: new Animated.Value(0) });
  }
  useEffect(() => {
    if (way.from === way.to) return;
    // The native driver can animate neither lengths nor all colors.
    const change = Animated.timing(way.done, { toValue: 1, duration, useNativeDriver: false });
    change.start();
    return () => change.stop();
  }, [way, duration]);

  const animated = Object.entries(way.to).map(([name, to]) => {
    const from = way.from[name as Entry] ?? to;
    return [name, way.done.interpolate({ inputRange: [0, 1], outputRange: [from, to] as string[] })];
  });
  return <Animated.View {...view} style={[view.style, Object.fromEntries(animated)]} />;
}
