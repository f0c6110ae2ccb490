// Keeps the header of the section at the top in view. FlashList's own sticky headers come after all rows for screen
// readers and the keyboard, and stay behind when the list is pulled down.
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type RefObject, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';
import { AnimatedView } from '@/hmt/kit/primitives/Box';

/**
 * Gives the section whose header has left the view, and how far the next header pushes it up. `update` is to be called
 * on every scroll and layout, with the section of the first row in view. `headers` are the headers' rows.
 */
export function useStickySection<Row>(list: RefObject<FlashListRef<Row> | null>, headers: readonly number[]) {
  const [stickySection, setStickySection] = useState<number>();
  const [push] = useState(() => new Animated.Value(0));

  function update(section: number | undefined) {
    const getHeader = (at: number) => list.current?.getLayout(headers[at] ?? -1);
    const header = section === undefined ? undefined : getHeader(section);
    if (!list.current || section === undefined || !header) return setStickySection(undefined);
    const top = list.current.getAbsoluteLastScrollOffset() - list.current.getFirstItemOffset();
    const next = getHeader(section + 1);
    push.setValue(next ? Math.min(0, next.y - header.height - top) : 0);
    // The browser rounds scroll positions.
    setStickySection(header.y < top - 0.5 ? section : undefined);
  }
  return { section: stickySection, push, update };
}

/** A browser's mouse would leave the focus in what screen readers can't see. */
const keptOutOfFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
} as ViewProps;

/** A screen reader would read it before all rows, so it gets only the header in its place among them. */
export const StickyHeader = ({ push, children }: { push: Animated.Value; children: ReactNode }) => (
  <AnimatedView
    {...keptOutOfFocus}
    aria-hidden
    left={0}
    position="absolute"
    right={0}
    style={{ transform: [{ translateY: push }] }}
    top={0}
    zIndex={1}
  >
    {children}
  </AnimatedView>
);
