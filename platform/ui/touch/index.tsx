import {
  TouchableHighlight as BaseHighlight,
  TouchableOpacity as BaseOpacity,
  Platform,
  TouchableNativeFeedback,
  View,
} from 'react-native';
import type {
  RippleTouchableComponent,
  TouchableHighlightComponent,
  TouchableOpacityComponent,
} from './types';

export const TouchableOpacity: TouchableOpacityComponent = BaseOpacity;

/** React Native's TouchableHighlight only supports the older `accessibilityState` prop. */
export const TouchableHighlight: TouchableHighlightComponent = props => (
  <BaseHighlight
    {...props}
    accessibilityState={{
      busy: props['aria-busy'],
      checked: props['aria-checked'],
      disabled: props['aria-disabled'],
      expanded: props['aria-expanded'],
      selected: props['aria-selected'],
    }}
  />
);

export const RippleTouchable: RippleTouchableComponent = ({ style, children, ...touchable }) =>
  Platform.OS === 'android' ? (
    <TouchableNativeFeedback {...touchable} background={TouchableNativeFeedback.SelectableBackground()}>
      <View style={style}>{children}</View>
    </TouchableNativeFeedback>
  ) : (
    <TouchableOpacity {...touchable} style={style}>
      {children}
    </TouchableOpacity>
  );
