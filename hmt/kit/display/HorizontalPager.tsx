// Pages side by side, to swipe or to step through.
import { Children, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Box } from '@/hmt/kit/primitives/Box';
import { restrictToRange } from '@/lib/restrictToRange';
import { SnapStrip } from '@/platform/ui/snapStrip';

export interface HorizontalPagerHandle {
  incrementIndex(): void;
  decrementIndex(): void;
}

interface Props {
  ref?: Ref<HorizontalPagerHandle>;
  /** A page's width. */
  width: number;
  initialIndex?: number;
  onIndexChange?: (index: number) => void;
  /** One for each page. */
  children?: ReactNode;
}

export function HorizontalPager({ ref, width, initialIndex = 0, onIndexChange, children }: Props) {
  const pages = Children.toArray(children);
  const [index, setIndex] = useState(initialIndex);
  // Two quick steps are two pages.
  const target = useRef(initialIndex);

  function goTo(page: number) {
    const next = restrictToRange(page, 0, Math.max(0, pages.length - 1));
    if (next === target.current) return;
    target.current = next;
    setIndex(next);
    onIndexChange?.(next);
  }
  useImperativeHandle(ref, () => ({
    incrementIndex: () => goTo(target.current + 1),
    decrementIndex: () => goTo(target.current - 1),
  }));

  return (
    <Box flex>
      <SnapStrip
        animatesLeadingIndex
        data={pages}
        keyExtractor={(_, page) => String(page)}
        leadingIndex={index}
        onMomentumScrollEnd={({ nativeEvent }) => goTo(Math.round(nativeEvent.contentOffset.x / width))}
        renderItem={({ item }) => <Box width={width}>{item}</Box>}
        snapInterval={width}
      />
    </Box>
  );
}
