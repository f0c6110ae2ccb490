// On phones: the system's slider.
import NativeSlider from '@react-native-community/slider';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderProps } from './types';
import { useSliding } from './useSliding';

export function Slider({
  value,
  keyStep: _keyStep,
  trackHeight: _trackHeight,
  accessibilityValueText,
  style,
  ...slider
}: SliderProps) {
  const { heldValue, start, change, complete } = useSliding(slider);
  // A new value would move the native thumb away from the finger.
  const [restingValue, setRestingValue] = useState(value);
  if (heldValue === undefined && !Object.is(restingValue, value)) setRestingValue(value);

  return (
    <NativeSlider
      {...slider}
      tapToSeek
      value={restingValue}
      accessibilityValue={{ text: accessibilityValueText }}
      style={[styles.slider, style]}
      onSlidingStart={start}
      onValueChange={change}
      onSlidingComplete={complete}
    />
  );
}

const styles = StyleSheet.create({ slider: { height: 44 } });
