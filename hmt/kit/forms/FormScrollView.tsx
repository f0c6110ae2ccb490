// The scroll view of a form. It keeps the focused input above the keyboard, and never scrolls back by itself.
import { createContext, type ReactNode, useContext, useMemo, useRef } from 'react';
import type { ScrollViewInstance, ScrollViewProps, ViewInstance } from 'react-native';
import { KeyboardAwareScroll, scrollIntoView } from '@/platform/ui/keyboardAwareScroll';

interface ScrollContext {
  scrollIntoView(element: ViewInstance | null): void;
}

const FormScrollContext = createContext<ScrollContext>({ scrollIntoView: () => {} });

/** Outside a `FormScrollView` its function does nothing. */
export const useScrollViewContext = (): ScrollContext => useContext(FormScrollContext);

export function FormScrollView({ children, ...props }: ScrollViewProps & { children?: ReactNode }) {
  const scroll = useRef<ScrollViewInstance>(null);
  const context = useMemo<ScrollContext>(
    () => ({
      scrollIntoView(element) {
        if (scroll.current && element) scrollIntoView(scroll.current, element);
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
