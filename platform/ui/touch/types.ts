import type { ComponentProps, ComponentType, Ref } from 'react';
import type {
  StyleProp,
  TouchableHighlightProps,
  TouchableOpacityProps,
  ViewInstance,
  ViewStyle,
} from 'react-native';

/**
 * What a touchable is, `accessibilityRole` says; its state, `aria-selected`, `aria-checked` and so on. The other
 * names for these are known in some places only.
 */
type Touchable<Props> = ComponentType<
  Omit<Props, 'ref' | 'role' | 'accessibilityState' | 'accessibilityValue' | 'style'> & {
    ref?: Ref<ViewInstance>;
    style?: StyleProp<ViewStyle>;
  }
>;

export interface MinTouchSize {
  /** A smaller element takes touches around it, on an area that is this wide and high. */
  minTouchSize?: number;
}

/**
 * The touchables. `hitSlop` extends their touch area, in a browser only if their own style doesn't clip its
 * overflow.
 */
export type TouchableOpacityComponent = Touchable<TouchableOpacityProps & MinTouchSize>;
export type TouchableHighlightComponent = Touchable<TouchableHighlightProps>;

/** Shows Android's ripple, and fades elsewhere. */
export type RippleTouchableComponent = ComponentType<
  Pick<
    ComponentProps<TouchableOpacityComponent>,
    'onPress' | 'style' | 'children' | 'hitSlop' | 'accessibilityRole' | 'accessibilityLabel' | 'aria-checked'
  >
>;
