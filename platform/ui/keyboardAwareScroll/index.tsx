// iOS insets the scroll view itself. Android scrolls to the focused input when the view shrinks, but an
// edge-to-edge window doesn't shrink for the keyboard, so the covered part is padded here.
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  TextInput,
  View,
  type ViewInstance,
} from 'react-native';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import {
  type KeyboardAwareScrollComponent,
  SCROLL_MARGIN,
  type ScrollIntoView,
  type ScrollToFocusedInput,
} from './types';

const isAndroid = Platform.OS === 'android';

export const KeyboardAwareScroll: KeyboardAwareScrollComponent = ({ ref, roomBelowInput = 0, ...props }) => {
  /** Otherwise, what is below it makes room for the keyboard. */
  const isCovered = props.automaticallyAdjustKeyboardInsets !== false;
  const frame = useRef<ViewInstance>(null);
  const scroll = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroll.current!);
  const keyboardTop = useRef(Number.POSITIVE_INFINITY);
  /** Renewed for each input that opens the keyboard. */
  const [keyboard, setKeyboard] = useState({ covered: 0 });

  const measure = useStableCallback(() =>
    frame.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
      setKeyboard({ covered: isCovered ? Math.max(0, pageY + height - keyboardTop.current) : 0 }),
    ),
  );

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      keyboardTop.current = endCoordinates.screenY;
      measure();
    });
    const hidden = Keyboard.addListener(isAndroid ? 'keyboardDidHide' : 'keyboardWillHide', () => {
      keyboardTop.current = Number.POSITIVE_INFINITY;
      setKeyboard({ covered: 0 });
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [measure]);

  useEffect(() => {
    // Android has made room itself, and scrolled to the input.
    if (!scroll.current || (isAndroid && !roomBelowInput)) return;
    revealFocusedInput(scroll.current, roomBelowInput, isAndroid ? 0 : keyboard.covered);
  }, [keyboard, roomBelowInput]);

  return (
    <View
      ref={frame}
      collapsable={false}
      // A button below it makes room for the keyboard, too.
      onLayout={() => keyboardTop.current < Number.POSITIVE_INFINITY && measure()}
      style={{ flex: 1, paddingBottom: isAndroid ? keyboard.covered : 0 }}
    >
      <ScrollView
        automaticallyAdjustKeyboardInsets
        // With what covers the scroll view's own margin, such as a button above the keyboard.
        contentInset={isAndroid ? undefined : { bottom: keyboard.covered }}
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroll}
      />
    </View>
  );
};

/** iOS only scrolls it to the keyboard's edge, where a button may cover it. */
function revealFocusedInput(scroll: ScrollViewInstance, roomBelow: number, covered: number): void {
  const input = TextInput.State.currentlyFocusedInput();
  const content = scroll.getInnerViewRef();
  if (!input || !content) return;
  scroll.measureInWindow((_x, top, _width, height) =>
    input.measureInWindow((_inputX, y, _inputWidth, inputHeight) => {
      const [room, needed] = [height - covered, inputHeight + roomBelow];
      // In a long text, iOS has scrolled to the caret.
      if (needed >= room || y + needed <= top + room + 1) return;
      input.measureLayout(content, (_contentX, place) =>
        scroll.scrollTo({ y: place + needed + SCROLL_MARGIN - room }),
      );
    }),
  );
}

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
