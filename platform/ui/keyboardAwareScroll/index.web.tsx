// Web implementation: the browser keeps a focused input in sight itself.
import { ScrollView } from 'react-native';
import {
  type KeyboardAwareScrollComponent,
  SCROLL_MARGIN,
  type ScrollIntoView,
  type ScrollToFocusedInput,
} from './types';

export const KeyboardAwareScroll: KeyboardAwareScrollComponent = ({ roomBelowInput: _, ...props }) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);

/** The browser's own `scrollIntoView` would also scroll what is around the scroll view. */
export const scrollIntoView: ScrollIntoView = (scroll, element) => {
  const { top, bottom } = element.getBoundingClientRect();
  const frame = scroll.getBoundingClientRect();
  if (top >= frame.top && bottom <= frame.bottom) return;
  scroll.scrollTo({ y: scroll.scrollTop + top - frame.top - SCROLL_MARGIN });
};

export const scrollToFocusedInput: ScrollToFocusedInput = () => {};
