// Splash with the app's logo, shown while install attribution looks for the user's church.

import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { STANDARD_CURVE } from '@/app/design/sheets/standardCurve';
import { Colors } from '@/app/design/tokens/colors';
import * as Images from '@/app/images/images';
import { FingerprintStatus } from '@/app/tenant/names';
import { expo } from '@/app.json';
import { useMount } from '@/lib/hooks/useMount';
import { DeviceUtil } from '@/platform/device';
import { motion } from '@/platform/ui/animation/motion';
import { CachedPicture } from '@/platform/ui/picture';
import { isAttributionPending } from './isAttributionPending';

/** Parts of the way in and out go from 0 to 1. */
const useWay = () => useState(() => new Animated.Value(0))[0];

/**
 * Only builds the animation, so that several can be combined before play starts them. The motion
 * settings are spread last and win over the values before them.
 */
const go = (way: Animated.Value, delay = 0) =>
  Animated.timing(way, { toValue: 1, delay, duration: 1200, easing: STANDARD_CURVE, ...motion });

/**
 * Returns the stop function, which lets an effect return the result as its cleanup. An unmount
 * midway then ends the animation.
 */
function play(animation: Animated.CompositeAnimation) {
  animation.start();
  return () => animation.stop();
}

/**
 * Maps the way linearly to a range: between(exit, 1, 0.7) gives 0.85 when exit is at 0.5.
 */
const between = (way: Animated.Value, from: number, to: number) =>
  way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

/**
 * Three values bring the parts in and the fourth takes the whole splash out. In a window 800 high,
 * the splash starts at 230 and moves up by 400 while it fades and shrinks.
 */
export function OnboardingSplash({ fingerprintStatus }: { fingerprintStatus: FingerprintStatus }) {
  const { height } = useWindowDimensions();
  // Each call is a hook with its own lasting value, so their number and order must not change
  // between renders.
  const [brandmark, title, loader, exit] = [useWay(), useWay(), useWay(), useWay()];
  const isPending = isAttributionPending(fingerprintStatus);
  // A sign that comes and goes at once would only flicker behind the card.
  const [isWanted] = useState(isPending);

  // The starts are staggered but the parts overlap: the title begins at 400 ms, the loader at 600
  // ms, and the last ends at 1800 ms.
  useMount(() => play(Animated.parallel([go(brandmark), go(title, 400), go(loader, 600)])));
  // The way out starts when pending ends, even if the way in is still running, since they move
  // different values.
  useEffect(() => (isPending ? undefined : play(go(exit))), [isPending, exit]);

  // Must stay below the hooks, which have to run on every render. The first render decides
  // isWanted, so a splash mounted after attribution has settled never appears.
  if (!isWanted || fingerprintStatus === FingerprintStatus.NOT_APPLICABLE) return null;
  return (
    <Animated.View
      aria-hidden={!isPending}
      style={[
        styles.splash,
        { top: height / 2 - 170, opacity: between(exit, 1, 0) },
        { transform: [{ translateY: between(exit, 0, -height / 2) }, { scale: between(exit, 1, 0.7) }] },
      ]}
    >
      <Animated.View style={{ opacity: brandmark, transform: [{ scale: between(brandmark, 1, 0.625) }] }}>
        <CachedPicture source={Images.brandmark} style={styles.brandmark} />
      </Animated.View>
      <Animated.View
        style={[styles.title, { opacity: title, transform: [{ scale: between(title, 0.95, 1) }] }]}
      >
        <CachedPicture accessibilityLabel={expo.name} source={Images.title} style={styles.lettering} />
      </Animated.View>
      <Animated.View style={[styles.loader, { opacity: loader }]}>
        {DeviceUtil.os === 'ios' ? (
          <ActivityIndicator size="large" color={Colors.WHITE} accessibilityLabel="Loading" />
        ) : (
          <View />
        )}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The splash stays mounted after fading out, so it must let touches through. The brandmark shrinks
 * to 0.625 of its 190, about 119, but keeps its layout height; that leaves some 36 empty below it,
 * of which the title's negative margin takes back 20.
 */
const styles = StyleSheet.create({
  splash: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', pointerEvents: 'none' },
  brandmark: { width: 155, height: 190 },
  title: { marginTop: -20 },
  lettering: { width: 155, height: 56 },
  loader: { marginTop: 110 },
});
