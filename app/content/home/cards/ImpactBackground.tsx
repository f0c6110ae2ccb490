// The picture of an impact card. Once the card has been seen, it brightens, zooms in and grows to the edges.
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import { motion } from '@/platform/ui/animation/motion';
import { CachedPicture } from '@/platform/ui/picture';

interface Props {
  uri?: string;
  color?: string;
  /** A first or featured card is edge to edge and bright from the start, and only zooms. */
  isProminent: boolean;
  isSeen: boolean;
  /** Darkens the picture behind texts. */
  hasVeil: boolean;
  bottom: number;
}

/** Takes its starting point from its first props, so it needs a new `key` for another card. */
export function ImpactBackground({ uri, color, isProminent, isSeen, hasVeil, bottom }: Props) {
  // Both run from 0 to 1.
  const [zoom] = useState(() => new Animated.Value(isSeen ? 1 : 0));
  const [brightness] = useState(() => new Animated.Value(isSeen || isProminent ? 1 : 0));
  const [wasSeenAtMount] = useState(isSeen);

  useEffect(() => {
    if (!isSeen || wasSeenAtMount) return;
    // The zoom also moves margins and corners, which the native driver can't.
    const zoomIn = (delay: number, duration: number) =>
      Animated.timing(zoom, { toValue: 1, delay, duration, useNativeDriver: false });
    const entrance = isProminent
      ? zoomIn(500, 1000)
      : Animated.parallel([
          Animated.timing(brightness, { toValue: 1, duration: 700, ...motion }),
          zoomIn(300, 700),
        ]);
    entrance.start();
    return () => entrance.stop();
  }, [isSeen, wasSeenAtMount, isProminent, zoom, brightness]);

  const inset = isProminent ? 0 : between(zoom, Metrics.cardSpacing, 0);
  const borderRadius = isProminent ? 0 : between(zoom, Metrics.cardBorderRadius, 0);
  return (
    <Animated.View
      style={[
        styles.frame,
        { top: inset, left: inset, right: inset, bottom, borderRadius, backgroundColor: color },
      ]}
      testID="impactFrame"
    >
      {!!uri && (
        <Animated.View
          style={[StyleSheet.absoluteFill, { transform: [{ scale: between(zoom, 1, Metrics.cardScaling) }] }]}
        >
          <CachedPicture source={{ uri }} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
      {hasVeil && (
        <Animated.View
          style={[styles.veil, { opacity: between(brightness, 0.8, uri ? 0.4 : 0.3) }]}
          testID="impactVeil"
        />
      )}
    </Animated.View>
  );
}

const between = (progress: Animated.Value, from: number, to: number) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

const styles = StyleSheet.create({
  frame: { position: 'absolute', overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.BLACK },
});
