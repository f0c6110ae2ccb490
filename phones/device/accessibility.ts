// No screen reader is on, and the system's animations aren't reduced.
import type { AnyFunction, Subject } from '@/phones/types';

const no = (receive: AnyFunction) => receive(false);

export const accessibility: Subject = () => ({
  reactNative: {
    AccessibilityInfo: {
      isReduceMotionEnabled: no,
      isInvertColorsEnabled: no,
      isHighTextContrastEnabled: no,
      isTouchExplorationEnabled: no,
      isAccessibilityServiceEnabled: no,
      isGrayscaleEnabled: no,
      setAccessibilityFocus() {},
      announceForAccessibility() {},
    },
    AccessibilityManager: {
      getCurrentBoldTextState: no,
      getCurrentGrayscaleState: no,
      getCurrentInvertColorsState: no,
      getCurrentReduceMotionState: no,
      getCurrentDarkerSystemColorsState: no,
      getCurrentPrefersCrossFadeTransitionsState: no,
      getCurrentReduceTransparencyState: no,
      getCurrentVoiceOverState: no,
      setAccessibilityContentSizeMultipliers() {},
      setAccessibilityFocus() {},
      announceForAccessibility() {},
      announceForAccessibilityWithOptions() {},
    },
  },
});
