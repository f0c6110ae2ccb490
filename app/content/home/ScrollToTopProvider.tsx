import { useScrollToTop } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type RefObject, useRef } from 'react';

interface Props<Row> {
  children(scrollRef: RefObject<FlashListRef<Row> | null>): ReactNode;
}

/** Scrolls the list to its top when the active tab is pressed again. */
export function ScrollToTopProvider<Row>({ children }: Props<Row>) {
  const scrollRef = useRef<FlashListRef<Row>>(null);
  useScrollToTop(scrollRef);
  return children(scrollRef);
}
