// Pages of a calendar, which go on in both directions. They turn by swipe, by mouse and by the arrow keys.
import { type ReactNode, startTransition, useRef, useState } from 'react';
import { useTheme } from '@/hmt/core/host/theme';
import { Box } from '@/hmt/kit/primitives/Box';
import { getHiddenProps } from '@/hmt/kit/primitives/hidden';
import { useLayout } from '@/lib/hooks/useLayout';
import { SnapStrip } from '@/platform/ui/snapStrip';

interface Props {
  /** 0 is the first one shown, and -1 the one before it. */
  page: number;
  /** Called once a page has come to rest. */
  onPageChange(page: number): void;
  renderPage(page: number): ReactNode;
  /** The view's height. A higher page is cut off. */
  height: number;
  /** How many there are in each direction. */
  reach: number;
  testID?: string;
}

export function CalendarPager({ page, onPageChange, renderPage, height, reach, testID }: Props) {
  const { screen } = useTheme();
  const [layout, onLayout] = useLayout(false);
  const width = layout.width || screen.width;
  const [pages] = useState(() => Array.from({ length: 2 * reach + 1 }, (_, index) => index - reach));
  /** The one that covers most of the view. Only it and its neighbors have content. */
  const [middle, setMiddle] = useState(page);
  const nextMiddle = useRef(page);
  const pageAt = (x: number) => Math.round(x / width) - reach;

  /** Renders the neighbor that comes next in the background, so that the swipe goes on meanwhile. */
  function moveMiddle(to: number) {
    if (to === nextMiddle.current) return;
    nextMiddle.current = to;
    startTransition(() => setMiddle(to));
  }

  return (
    <Box height={height} onLayout={onLayout} style={clipped}>
      <SnapStrip
        // Another width moves all pages.
        key={width}
        animatesLeadingIndex
        data={pages}
        initialScrollIndex={page + reach}
        keyExtractor={String}
        leadingIndex={page + reach}
        onMomentumScrollEnd={({ nativeEvent }) => {
          const reached = pageAt(nativeEvent.contentOffset.x);
          moveMiddle(reached);
          if (reached !== page) startTransition(() => onPageChange(reached));
        }}
        onScroll={({ nativeEvent }) => moveMiddle(pageAt(nativeEvent.contentOffset.x))}
        renderItem={({ item }) => (
          // A browser would scroll the strip to the end of a higher page when a day gets the focus.
          <Box height={height} style={clipped} width={width} {...getHiddenProps(item !== middle)}>
            {Math.abs(item - middle) <= 1 && renderPage(item)}
          </Box>
        )}
        snapInterval={width}
        testID={testID}
      />
    </Box>
  );
}

const clipped = { overflow: 'hidden' } as const;
