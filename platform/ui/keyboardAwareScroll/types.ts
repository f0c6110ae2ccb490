import type { ComponentType, Ref } from 'react';
import type { ScrollViewInstance, ScrollViewProps, ViewInstance } from 'react-native';

/**
 * A scroll view that fills its parent and keeps the focused input above the keyboard. Its content gets taps while
 * the keyboard is shown.
 */
export type KeyboardAwareScrollComponent = ComponentType<
  ScrollViewProps & {
    ref?: Ref<ScrollViewInstance>;
    /** How much below the input stays above the keyboard, too, such as the button that sends it. In points. */
    roomBelowInput?: number;
  }
>;

/** For what the keyboard doesn't know of, such as an input in a web view that has just got the focus. */
export type ScrollIntoView = (scroll: ScrollViewInstance, element: ViewInstance) => void;

/** For a scroll view that has shrunk above the keyboard. */
export type ScrollToFocusedInput = (scroll: ScrollViewInstance) => void;

/** The room that stays above the element, in points. */
export const SCROLL_MARGIN = 16;
