// The module's list. It shows a request's entries, or plain ones, and loads its pages by itself.
import type { FlashListRef } from '@shopify/flash-list';
import {
  type ComponentProps,
  type ComponentType,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import type { ScrollViewInstance, StyleProp, ViewStyle } from 'react-native';
import type { ApiStatus } from '@/hmt/core/entities/status';
import type { Box } from '@/hmt/kit/primitives/Box';
import { getEntryKey, type KeyExtractor } from './entryKey';
import { ListFrame, type ListOptions, type ScrollEvent } from './ListFrame';
import { type CellComponent, useRenderItem } from './ListRow';
import { type ListMeta, usePlainMeta } from './listMeta';
import { typedMemo } from './typedMemo';
import { useRowsInView } from './useRowsInView';
import { getSeparator } from './variants';
import { useVisibleRows } from './visibleRows';

export interface ListHandle {
  scrollToOffset(place: { offset: number; animated?: boolean }): void;
  scrollToEnd(options?: { animated?: boolean }): void;
}

interface OwnProps<Entry, CellProps> extends ListOptions {
  /** The record of a list endpoint. */
  meta?: ListMeta;
  /** The entries of a list without a meta. The array must stay the same until they change. */
  items?: readonly Entry[];
  /** The status of the `items`. */
  status?: ApiStatus;
  cellComponent: CellComponent<Entry, CellProps>;
  /** For every cell. If the object changes, all rows re-render. */
  cellProps?: CellProps;
  /** Between two rows. Null is nothing; without it, the variant has its own. */
  renderSeparator?: ComponentType | null;
  keyExtractor?: KeyExtractor<Entry>;
  horizontal?: boolean;
  /** From the bottom up, as in a chat. */
  inverted?: boolean;
  /** New first entries stay out of view even if the list is at its top. */
  keepsPlaceAtTop?: boolean;
  /** Keeps a focused input in the rows above the keyboard. */
  isKeyboardAware?: boolean;
  /** Renders only what surrounds the rows. */
  hideItems?: boolean;
  /** Makes the content at least as high as the list. By default it is when there are no entries. */
  fullHeight?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  loadingSize?: 'small' | 'large';
  /** Tells each cell whether it is in view. */
  trackCellVisibility?: boolean;
  onScroll?: (event: ScrollEvent) => void;
  onContentSizeChange?: () => void;
  listRef?: Ref<ListHandle>;
  /** Has no effect: FlashList measures the rows itself. */
  getItemLayout?: unknown;
  /** Has no effect: FlashList recycles the rows that are out of view. */
  removeClippedSubviews?: boolean;
}

/** All other props are those of the box around the list. */
export type ListProps<Entry, CellProps> = OwnProps<Entry, CellProps> &
  Omit<ComponentProps<typeof Box>, keyof OwnProps<Entry, CellProps> | 'children'>;

const none: readonly never[] = [];

export const List = typedMemo(function List<Entry, CellProps extends object = object>({
  meta,
  items = none,
  status,
  cellComponent,
  cellProps,
  renderSeparator,
  keyExtractor,
  hideItems = false,
  trackCellVisibility = false,
  recyclesCells,
  onScroll,
  onContentSizeChange,
  listRef,
  getItemLayout,
  removeClippedSubviews,
  ...frame
}: ListProps<Entry, CellProps>): ReactNode {
  const { variant = 'flat', horizontal, inverted = false } = frame;
  const plainMeta = usePlainMeta(items, status);
  const shownMeta = (meta as ListMeta<Entry>) ?? plainMeta;
  const entries = hideItems ? none : shownMeta.items;
  const data = useMemo(() => (inverted ? [...entries].reverse() : entries), [entries, inverted]);

  const list = useRef<FlashListRef<Entry>>(null);
  useImperativeHandle(listRef, () => ({
    scrollToOffset: place => list.current?.scrollToOffset(place),
    scrollToEnd: options => void scrollToEnd(list.current, data.length - 1, options),
  }));

  const getKey = (entry: Entry) => getEntryKey(entry, keyExtractor);
  const visibleRows = useVisibleRows();
  const updateRowsInView = useRowsInView(list, rows => visibleRows.set(rows.map(getKey)));

  const renderItem = useRenderItem(
    variant,
    cellComponent,
    data.length,
    cellProps,
    trackCellVisibility ? visibleRows : undefined,
    horizontal,
    keyExtractor,
    recyclesCells,
  );
  return (
    <ListFrame
      {...frame}
      meta={shownMeta}
      list={{
        ref: list,
        data,
        renderItem: inverted
          ? ({ item, index }) => renderItem({ item, index: data.length - 1 - index })
          : renderItem,
        ItemSeparatorComponent:
          renderSeparator === undefined ? getSeparator(variant, horizontal) : renderSeparator,
        keyExtractor: getKey,
        onCommitLayoutEffect: trackCellVisibility ? updateRowsInView : undefined,
        onContentSizeChange,
        onScroll(event) {
          if (trackCellVisibility) updateRowsInView();
          onScroll?.(event);
        },
      }}
    />
  );
});

/** FlashList's own `scrollToEnd` throws if the list is unmounted before it gets there. */
async function scrollToEnd<Entry>(
  list: FlashListRef<Entry> | null,
  lastIndex: number,
  options?: { animated?: boolean },
): Promise<void> {
  if (list && list.computeVisibleIndices().endIndex < lastIndex) {
    await list.scrollToIndex({ index: lastIndex, ...options });
  }
  // FlashList's types name the component here, but it returns its instance.
  const scroll = list?.getNativeScrollRef() as ScrollViewInstance | null | undefined;
  scroll?.scrollToEnd(options);
}
