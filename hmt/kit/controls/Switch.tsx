import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { getDisabledOpacityStyle, useTheme } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { AnimatedView, Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { motion } from '@/platform/ui/animation/motion';

export interface SwitchProps {
  on: boolean;
  /** Gets the opposite of `on`. */
  onChange(on: boolean): void;
  /** At the left of the switch. */
  label?: string;
  /** What a screen reader calls it, if that isn't the label. */
  accessibilityLabel?: string;
  disabled?: boolean;
  testID?: string;
}

const TRACK = { width: 32, height: 20 };
const THUMB_SIZE = 16;
const INSET = 2;
const TRAVEL = TRACK.width - THUMB_SIZE - 2 * INSET;

/** Shows what it is given: a press only reports the new value. */
export function Switch({
  on,
  onChange,
  label,
  accessibilityLabel = label,
  disabled = false,
  testID = '',
}: SwitchProps) {
  const { colors } = useTheme();
  const { position, color } = usePresence(on);
  const thumbOffset = position.interpolate({ inputRange: [0, 1], outputRange: [0, TRAVEL] });
  const trackColor = color.interpolate({ inputRange: [0, 1], outputRange: [colors.grey, colors.primary] });
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      activeType="haptic"
      alignItems="center"
      aria-checked={on}
      disabled={disabled}
      hitSlop={16}
      horizontal
      onPress={() => onChange(!on)}
      style={getDisabledOpacityStyle(disabled)}
      testID={testID}
    >
      {label && (
        <KitText color={Color.primary} marginRight="sm" type="text10">
          {label}
        </KitText>
      )}
      <AnimatedView
        {...TRACK}
        borderRadius={TRACK.height / 2}
        justifyContent="center"
        style={{ backgroundColor: trackColor }}
        testID={`${testID}Track`}
      >
        <AnimatedView style={{ transform: [{ translateX: thumbOffset }] }}>
          <Box
            backgroundColor={Color.white}
            circularDiameter={THUMB_SIZE}
            marginLeft={INSET}
            testID={`${testID}Switch`}
          />
        </AnimatedView>
      </AnimatedView>
    </Touchable>
  );
}

/** Two values from 0 (off) to 1 (on), since the native driver can move the thumb but not blend the colors. */
function usePresence(on: boolean) {
  const [values] = useState(() => ({
    position: new Animated.Value(on ? 1 : 0),
    color: new Animated.Value(on ? 1 : 0),
  }));
  const lastOn = useRef(on);
  useEffect(() => {
    if (lastOn.current === on) return;
    lastOn.current = on;
    const spring = { toValue: on ? 1 : 0, speed: 15, isInteraction: true };
    const change = Animated.parallel([
      Animated.spring(values.position, { ...motion, ...spring }),
      Animated.spring(values.color, { ...spring, useNativeDriver: false }),
    ]);
    change.start();
    return () => change.stop();
  }, [on, values]);
  return values;
}
