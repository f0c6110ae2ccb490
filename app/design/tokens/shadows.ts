/*
 * Holds the shadow styles: iOS draws them from offset, radius and opacity, Android from
 * `elevation`. The presets are fixed on import, while `getShadow` picks its color on each call and
 * so can follow a switch of the theme.
 */
import type { ViewStyle } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { DeviceUtil } from '@/platform/device';
import { Colors } from './colors';

const low = {
  shadowColor: featureFlags.DARK_MODE() ? Colors.BLACK_ALPHA_50 : Colors.GREY,
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.5,
  shadowRadius: 1,
  elevation: 1,
} satisfies ViewStyle;

export const Shadows = {
  shadow1: low,
  shadow2: { ...low, shadowRadius: 2, elevation: 2 },
  shadowCard: {
    shadowOffset: { width: 1, height: 1 },
    shadowRadius: 1,
    shadowOpacity: 0.15,
    ...(DeviceUtil.os === 'android' && { elevation: 1 }),
  },
} satisfies Record<string, ViewStyle>;

/**
 * `shadowCard` has no color of its own; it is added here.
 */
export const getShadow = (isDarkMode: boolean): ViewStyle => ({
  ...Shadows.shadowCard,
  shadowColor: isDarkMode ? Colors.BLACK : Colors.BLUE_GREY_LIGHT_300,
});
