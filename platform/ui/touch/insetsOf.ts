import type { TouchableOpacityProps } from 'react-native';

/** A `hitSlop` by its sides. */
export function insetsOf(hitSlop: TouchableOpacityProps['hitSlop']) {
  if (typeof hitSlop === 'number') return { top: hitSlop, right: hitSlop, bottom: hitSlop, left: hitSlop };
  return { top: 0, right: 0, bottom: 0, left: 0, ...hitSlop };
}
