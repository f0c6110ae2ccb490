// No screen reader is on, and the system's animations aren't reduced.
import type { AnyFunction, Subject } from '@/phones/types';

const no = (receive: AnyFunction) => receive(false);

export const accessibility: Subject = ({ tell }) => ({
  reactNative: {
    AccessibilityInfo: {
      isReduceMotionEnabled: no,
      isInvertColorsEnabled: no,
      isHighTextContrastEnabled: no,
      isTouchExplorationEnabled: no,
      isAccessibilityServiceEnabled: no,
      isGrayscaleEnabled: no,
      setAccessibilityFocus() {},
      announceForAccessibility: (text: string) => tell(`announces "${text}"`),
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
      announceForAccessibility: (text: string) => tell(`announces "${text}"`),
      announceForAccessibilityWithOptions: (text: string) => tell(`announces "${text}"`),
    },
  },
});
