import type { ScrollViewProps } from 'react-native';
import { ListScrollView } from './sharedOffset';

/**
 * FlashList wraps its scroll view in Animated, and its default is animated already, so each frame would pay twice.
 * Without `scrollEventThrottle` a browser reports only the start and the end of a scroll.
 */
export const renderScrollView = (props: ScrollViewProps) => (
  <ListScrollView scrollEventThrottle={1} {...props} />
);
