import { TouchableHighlight as ToolkitHighlight, TouchableOpacity as ToolkitOpacity } from 'react-native';
import type { TouchableHighlightComponent, TouchableOpacityComponent } from './types';

export const TouchableOpacity: TouchableOpacityComponent = ToolkitOpacity;

/** React Native's TouchableHighlight only supports the older `accessibilityState` prop. */
export const TouchableHighlight: TouchableHighlightComponent = props => (
  <ToolkitHighlight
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
