import { type ComponentProps, useState } from 'react';
import {
  TouchableHighlight as BaseHighlight,
  TouchableOpacity as BaseOpacity,
  type LayoutChangeEvent,
  Platform,
  TouchableNativeFeedback,
  View,
} from 'react-native';
import { insetsOf } from './insetsOf';
import type {
  RippleTouchableComponent,
  TouchableHighlightComponent,
  TouchableOpacityComponent,
} from './types';

export const TouchableOpacity: TouchableOpacityComponent = ({ minTouchSize, ...props }) =>
  minTouchSize ? <GrownTouchable {...props} minTouchSize={minTouchSize} /> : <BaseOpacity {...props} />;

type GrownProps = ComponentProps<TouchableOpacityComponent> & { minTouchSize: number };

function GrownTouchable({ minTouchSize, hitSlop, onLayout, ...props }: GrownProps) {
  // Numbers, so that an element that is large enough doesn't re-render once it is measured.
  const [missingWidth, setMissingWidth] = useState(0);
  const [missingHeight, setMissingHeight] = useState(0);
  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { width, height } = event.nativeEvent.layout;
    setMissingWidth(Math.max(0, minTouchSize - width));
    setMissingHeight(Math.max(0, minTouchSize - height));
  };
  const given = insetsOf(hitSlop);
  const grown = {
    top: Math.max(given.top, missingHeight / 2),
    right: Math.max(given.right, missingWidth / 2),
    bottom: Math.max(given.bottom, missingHeight / 2),
    left: Math.max(given.left, missingWidth / 2),
  };
  return <BaseOpacity {...props} hitSlop={grown} onLayout={measure} />;
}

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
