// The virtualized list for content and messages. Its owner supplies the function that fetches the rows.
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useBottomInset } from '@/app/design/lists/bottomInset';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { ListCell } from '@/platform/ui/focus';
import { type FrameProps, type ListRecord, TemplateListFrame } from './TemplateListFrame';
import { templateListStyles } from './templateListStyles';
import { withKeyboardInset } from './withKeyboardInset';

interface Props<Row extends ListRecord> extends FrameProps<Row> {
  data: readonly Row[];
  keyExtractor?(row: ListRecord): string;
  /** Another value draws all rows again. */
  extraData?: unknown;
  /** The reader nears the end: more rows are wanted. */
  onEndReached?(): void;
  /** How near, in lengths of what is in sight. */
  onEndReachedThreshold?: number;
  /** In place of rows when there are none. */
  empty?: ReactElement | null;
  /** After the last row. */
  footer?: ReactElement | null;
  /** The row to start at; only the first drawing looks at it. */
  startIndex?: number;
  /** Told with each scroll. */
  onFirstRowChange?(index: number): void;
}

type AnyList = FlashListProps<ListRecord> & { ref?: Ref<FlashListRef<ListRecord>> };

const KeyboardInsetList = withKeyboardInset<AnyList>(FlashList);

/**
 * FlashList wraps its scroll view in Animated, and its default is animated already, so each frame would pay twice.
 * Without `scrollEventThrottle` a browser reports only the start and the end of a scroll.
 */
const renderScrollView = (props: ScrollViewProps) => <ScrollView scrollEventThrottle={1} {...props} />;

export function TemplateListView<Row extends ListRecord>({
  data,
  keyExtractor,
  extraData,
  onEndReached,
  onEndReachedThreshold = 3,
  empty,
  footer,
  startIndex,
  onFirstRowChange,
  ...frame
}: Props<Row>) {
  const styles = useThemedStyles(templateListStyles);
  const bottomInset = useBottomInset();
  const list = useRef<FlashListRef<ListRecord>>(null);
  const reportFirstRow = () => {
    const index = list.current?.getFirstVisibleIndex() ?? -1;
    if (index >= 0) onFirstRowChange?.(index);
  };
  return (
    <TemplateListFrame {...frame} isLast={({ index }) => index === data.length - 1}>
      {({ viewWidth, renderItem, header }) => (
        <KeyboardInsetList
          key={viewWidth}
          ref={list}
          testID="listView"
          style={StyleSheet.flatten(styles.list)}
          contentContainerStyle={{ paddingBottom: bottomInset }}
          CellRendererComponent={ListCell}
          renderScrollComponent={renderScrollView}
          data={data}
          renderItem={renderItem}
          keyExtractor={keyExtractor}
          extraData={extraData}
          ListHeaderComponent={header}
          ListEmptyComponent={empty}
          ListFooterComponent={footer}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReachedThreshold}
          initialScrollIndex={startIndex}
          onScroll={onFirstRowChange && reportFirstRow}
        />
      )}
    </TemplateListFrame>
  );
}

const uuidOf = ({ uuid }: ListRecord) => uuid;

/** Its rows are known by their uuids, so that each stays itself when others come. */
export const UuidListView = <Row extends ListRecord>(props: Omit<Props<Row>, 'keyExtractor'>) => (
  <TemplateListView {...props} keyExtractor={uuidOf} />
);
