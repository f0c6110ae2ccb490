// Web implementation with CSS transitions: they run off the JS thread and avoid Animated, which pulls
// FlatList and SectionList into the bundle.
import { View, type ViewStyle } from 'react-native';
import type { GlidingBoxComponent } from './types';

export const GlidingBox: GlidingBoxComponent = ({ shape, duration, isAway, style, children }) => {
  const transition = {
    transitionProperty: 'all',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: 'ease-in-out',
    // On the way out it stays visible until it has arrived.
    visibility: isAway ? 'hidden' : 'visible',
  } as ViewStyle;
  return <View style={[style, shape, transition]}>{children}</View>;
};
