// iOS insets the scroll view itself. Android scrolls to the focused input when the view shrinks, but an
// edge-to-edge window doesn't shrink for the keyboard, so the covered part is padded here.
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, ScrollView, TextInput, View, type ViewInstance } from 'react-native';
import {
  type KeyboardAwareScrollComponent,
  SCROLL_MARGIN,
  type ScrollIntoView,
  type ScrollToFocusedInput,
} from './types';

export const KeyboardAwareScroll: KeyboardAwareScrollComponent = props => {
  const frame = useRef<ViewInstance>(null);
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    if (Platform.OS !== 'android') return;
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      frame.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
        setCovered(Math.max(0, pageY + height - endCoordinates.screenY)),
      ),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setCovered(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return (
    <View ref={frame} collapsable={false} style={{ flex: 1, paddingBottom: covered }}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
    </View>
  );
};

/** To the top, since the keyboard is about to cover the rest. */
export const scrollIntoView: ScrollIntoView = (scroll, element) => {
  const content = scroll.getInnerViewRef();
  if (!content) return;
  element.measureLayout(content, (_x, y) => scroll.scrollTo({ y: Math.max(0, y - SCROLL_MARGIN) }));
};

export const scrollToFocusedInput: ScrollToFocusedInput = scroll => {
  const input = TextInput.State.currentlyFocusedInput();
  if (input) scrollIntoView(scroll, input);
};
