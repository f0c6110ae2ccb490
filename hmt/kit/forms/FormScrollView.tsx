// The scroll view of a form. It keeps the focused input above the keyboard, and never scrolls back by itself.
import { createContext, type ReactNode, useContext, useMemo, useRef } from 'react';
import type { ScrollView, ScrollViewProps, View } from 'react-native';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';

interface ScrollContext {
  scrollIntoView(element: View | null): void;
}

const FormScrollContext = createContext<ScrollContext>({ scrollIntoView: () => {} });

/** Outside a `FormScrollView` its function does nothing. */
export const useScrollViewContext = (): ScrollContext => useContext(FormScrollContext);

/** React Native's types lack it. */
type WithContent = ScrollView & { getInnerViewRef(): View | null };

/** The room that is left above an element. */
const MARGIN = 16;

export function FormScrollView({ children, ...props }: ScrollViewProps & { children?: ReactNode }) {
  const scroll = useRef<WithContent>(null);
  const context = useMemo<ScrollContext>(
    () => ({
      scrollIntoView(element) {
        const content = scroll.current?.getInnerViewRef();
        if (!element || !content) return;
        element.measureLayout(content, (_x, y) => scroll.current?.scrollTo({ y: Math.max(0, y - MARGIN) }));
      },
    }),
    [],
  );
  return (
    <FormScrollContext value={context}>
      <KeyboardAwareScroll {...props} ref={scroll}>
        {children}
      </KeyboardAwareScroll>
    </FormScrollContext>
  );
}
