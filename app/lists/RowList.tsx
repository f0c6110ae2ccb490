// FlashList as every list of rows uses it: with insets for the keyboard and the bottom bars, and in tab order.
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type Ref, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { ListCell } from '@/platform/ui/focus';
import { renderScrollView } from './renderScrollView';
import { templateListStyles } from './templateListStyles';
import { withKeyboardInset } from './withKeyboardInset';

/** What a list's owner can set, whether or not the rows are in sections. */
export interface RowListOptions {
  /** A different value re-renders all rows. */
  extraData?: unknown;
  /** Called near the end, when more rows are needed. */
  onEndReached?(): void;
  /** How near, in viewport heights. */
  onEndReachedThreshold?: number;
}

type ListProps<Entry> = FlashListProps<Entry> & { ref?: Ref<FlashListRef<Entry>> };

const KeyboardInsetList = withKeyboardInset<ListProps<unknown>>(FlashList) as <Entry>(
  props: ListProps<Entry>,
) => ReactNode;

interface Props<Entry> extends FlashListProps<Entry> {
  /** Called on every scroll event. */
  onFirstIndexChange?(index: number): void;
}

export function RowList<Entry>({ onFirstIndexChange, onEndReachedThreshold = 3, ...props }: Props<Entry>) {
  const styles = useThemedStyles(templateListStyles);
  const bottomInset = useBottomInset();
  const list = useRef<FlashListRef<Entry>>(null);
  const reportFirstIndex = () => {
    const index = list.current?.getFirstVisibleIndex() ?? -1;
    if (index >= 0) onFirstIndexChange?.(index);
  };
  return (
    <KeyboardInsetList
      {...props}
      ref={list}
      testID="listView"
      style={StyleSheet.flatten(styles.list)}
      contentContainerStyle={{ paddingBottom: bottomInset }}
      CellRendererComponent={ListCell}
      renderScrollComponent={renderScrollView}
      onEndReachedThreshold={onEndReachedThreshold}
      onScroll={onFirstIndexChange && reportFirstIndex}
    />
  );
}
