import type { ComponentType, Ref } from 'react';
import type { TouchableHighlightProps, TouchableOpacityProps, View } from 'react-native';

type Touchable<Props> = ComponentType<Omit<Props, 'ref'> & { ref?: Ref<View> }>;

/** Things to press. `hitSlop` lets them take touches around what is drawn. */
export type TouchableOpacityComponent = Touchable<TouchableOpacityProps>;
export type TouchableHighlightComponent = Touchable<TouchableHighlightProps>;
