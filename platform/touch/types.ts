import type { ComponentType, Ref } from 'react';
import type { TouchableHighlightProps, TouchableOpacityProps, View } from 'react-native';

/** States and values are told by `aria-selected`, `aria-checked` and so on: a browser knows no others. */
type Touchable<Props> = ComponentType<
  Omit<Props, 'ref' | 'accessibilityState' | 'accessibilityValue'> & { ref?: Ref<View> }
>;

/**
 * Things to press. `hitSlop` lets them take touches around what is drawn, in a browser unless their own style
 * cuts off what stands over their edges.
 */
export type TouchableOpacityComponent = Touchable<TouchableOpacityProps>;
export type TouchableHighlightComponent = Touchable<TouchableHighlightProps>;
