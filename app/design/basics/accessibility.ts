// Accessibility helpers: screen-reader attributes and minimum touch areas.
import type { AccessibilityRole, Insets } from 'react-native';
import { Metrics } from '@/app/design/tokens/metrics';

/** To spread into a touchable, so that name and role always come as a pair. */
export const getAccessibilityAttributes = (label: string, role: AccessibilityRole) => ({
  accessibilityLabel: label,
  accessibilityRole: role,
});

/** The `hitSlop` with which something smaller takes touches on 44 by 44 points. */
export function touchSlop(width: number, height = width): Insets {
  const horizontal = Math.max(0, (Metrics.buttonSize - width) / 2);
  const vertical = Math.max(0, (Metrics.buttonSize - height) / 2);
  return { top: vertical, bottom: vertical, left: horizontal, right: horizontal };
}
