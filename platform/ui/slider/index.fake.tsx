import { View } from 'react-native';
import type { SliderProps } from './types';

/** Tests find it by the role "adjustable", and fire `slidingStart`, `valueChange` and `slidingComplete` on it. */
export const Slider = ({ disabled, accessibilityValueText, ...slider }: SliderProps) => (
  <View
    {...slider}
    accessible
    accessibilityRole="adjustable"
    accessibilityValue={{ now: slider.value, max: slider.maximumValue ?? 1, text: accessibilityValueText }}
    aria-disabled={disabled}
  />
);
