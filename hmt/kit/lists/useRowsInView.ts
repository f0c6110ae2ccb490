import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef } from 'react';
import { useStableCallback } from '@/lib/hooks/useStableCallback';

function findRowsInView<Row>(list: FlashListRef<Row>): readonly Row[] {
  const { data, horizontal } = list.props;
  if (!data?.length) return [];
  const { startIndex, endIndex } = list.computeVisibleIndices();
  if (startIndex < 0) return [];
  // FlashList counts a row that ends where the view begins.
  const start = list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset();
  const first = list.getLayout(startIndex);
  const isBefore = first && (horizontal ? first.x + first.width : first.y + first.height) <= start + 0.5;
  return data.slice(isBefore ? startIndex + 1 : startIndex, endIndex + 1);
}

/** Returns a function to call on every scroll and layout, which reports when the rows in view have changed. */
export function useRowsInView<Row>(
  list: RefObject<FlashListRef<Row> | null>,
  onChange: (rows: readonly Row[]) => void,
): () => void {
  const last = useRef<readonly Row[]>([]);
  return useStableCallback(() => {
    if (!list.current) return;
    const rows = findRowsInView(list.current);
    const isSame = rows.length === last.current.length && rows.every((row, at) => row === last.current[at]);
    if (isSame) return;
    last.current = rows;
    onChange(rows);
  });
}
