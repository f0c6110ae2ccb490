import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { overshootCurve } from '@/app/lifecycle/finder/cardStyle';
import { motion } from '@/platform/ui/animation/motion';

interface Props {
  /** The bands grow when they are first shown. */
  shouldAnimate?: boolean;
  style?: StyleProp<ViewStyle>;
}

const bands = [
  { height: 78, rotate: '-2deg' },
  { height: 99, rotate: '2deg' },
  { height: 103, rotate: '-7.8deg' },
];

/** Tilted bands across the top of a card. */
export function TitleUnderlay({ shouldAnimate = false, style }: Props) {
  const [scaleY] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!shouldAnimate) return;
    const growth = Animated.timing(scaleY, {
      toValue: 1.7,
      duration: 500,
      easing: overshootCurve,
      ...motion,
    });
    growth.start();
    return () => growth.stop();
  }, [shouldAnimate, scaleY]);
  return (
    <View aria-hidden style={[styles.block, style]}>
      {bands.map(({ height, rotate }) => (
        <Animated.View key={height} style={[styles.band, { height, transform: [{ scaleY }, { rotate }] }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { height: 170, overflow: 'hidden', pointerEvents: 'none' },
  band: {
    position: 'absolute',
    top: -20,
    left: -10,
    right: -10,
    backgroundColor: Colors.BLUE,
    opacity: 0.08,
  },
});
