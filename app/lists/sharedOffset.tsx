// Lets the list of a tab start where the last tab's was scrolled to. Each has the tab bar in its header, which would
// otherwise jump away from under the finger.
import { createContext, type Ref, use, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

export function createSharedOffset(onScroll?: (offset: number) => void) {
  const present = { offset: 0, viewportHeight: 0, heightAboveTabs: 0 };
  return {
    note(changes: Partial<typeof present>) {
      Object.assign(present, changes);
      if (changes.offset !== undefined) onScroll?.(changes.offset);
    },
    /** The next list starts at most where the tab bar reaches the top, and even a short one can be scrolled there. */
    getStart() {
      const y = Math.max(0, Math.min(present.offset, present.heightAboveTabs));
      return { y, minHeight: y && y + present.viewportHeight };
    },
  };
}

type SharedOffset = ReturnType<typeof createSharedOffset>;

/** Null where lists keep their offset to themselves. */
export const SharedOffsetContext = createContext<SharedOffset | null>(null);

type Props = ScrollViewProps & { ref?: Ref<ScrollViewInstance> };

export function ListScrollView(props: Props) {
  const shared = use(SharedOffsetContext);
  return shared ? <SharingScrollView {...props} shared={shared} /> : <ScrollView {...props} />;
}

function SharingScrollView({
  shared,
  ref,
  contentContainerStyle,
  onScroll,
  ...props
}: Props & { shared: SharedOffset }) {
  const [{ y, minHeight }] = useState(shared.getStart);
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroller.current!, []);
  // Browsers ignore `contentOffset`.
  useLayoutEffect(() => {
    if (y) scroller.current?.scrollTo({ y, animated: false });
  }, [y]);
  return (
    <ScrollView
      {...props}
      ref={scroller}
      contentOffset={{ x: 0, y }}
      contentContainerStyle={[contentContainerStyle, { minHeight }]}
      onScroll={event => {
        // In the browser, a list that was removed while it scrolled tells afterwards that it is at 0.
        if (scroller.current) shared.note({ offset: event.nativeEvent.contentOffset.y });
        onScroll?.(event);
      }}
    />
  );
}
