// What the list and the section list have in common: FlashList, and what is shown while there are no entries.
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, type ReactElement, type Ref, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { ApiStatus } from '@/hmt/core/entities/status';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { extraScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';
import { ListCell } from '@/platform/ui/focus';
import { KeyboardAwareScroll } from '@/platform/ui/keyboardAwareScroll';
import { getIsLoading, type ListMeta } from './listMeta';
import { StatusRefreshControl } from './StatusRefreshControl';
import { type RequestOptions, useListRequests } from './useListRequests';
import type { ListVariant } from './variants';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** What both lists take. */
export interface ListOptions extends RequestOptions {
  variant?: ListVariant;
  /** Has no pull to refresh, even with `getData`. */
  disableRefresh?: boolean;
  /** Above the entries, and above what takes their place. */
  renderHeader?: ReactElement | null | (() => ReactElement | null);
  /** Replaces the spinner of the next page. */
  renderFooter?: () => ReactElement | null;
  /** Shown when there are no entries. */
  renderEmpty?: () => ReactElement | null;
  /** Replaces the failure view. */
  renderError?: (retry?: () => void) => ReactElement | null;
  /**
   * Shows other entries in the cells that have left the view. Their state must come from presses and swipes only, not from
   * the entry that they had first.
   */
  recyclesCells?: boolean;
  /** Leaves out the room below the last entry. */
  collapseBottomPadding?: boolean;
  testID?: string;
}

interface Props<Row> extends ListOptions, Omit<ComponentProps<typeof Box>, keyof ListOptions> {
  meta: ListMeta;
  /** What goes to FlashList as it is. */
  list: Pick<
    FlashListProps<Row>,
    | 'data'
    | 'drawDistance'
    | 'getItemType'
    | 'initialScrollIndex'
    | 'ItemSeparatorComponent'
    | 'keyExtractor'
    | 'onCommitLayoutEffect'
    | 'onContentSizeChange'
    | 'onLoad'
    | 'onScroll'
    | 'renderItem'
    | 'testID'
  > & { ref?: Ref<FlashListRef<Row>> };
  contentContainerStyle?: StyleProp<ViewStyle>;
  fullHeight?: boolean;
  horizontal?: boolean;
  /** The rows are in reverse, so the list starts at its bottom, and ends at its top. */
  inverted?: boolean;
  /** New first rows stay out of view even if the list is at its top. */
  keepsPlaceAtTop?: boolean;
  isKeyboardAware?: boolean;
  loadingSize?: 'small' | 'large';
}

/** How near the end the next page is loaded, in viewport heights. */
const END_REACHED_THRESHOLD = 0.8;

/** New rows at the bottom come into view if it was. */
const startingAtBottom = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.1 };

/** Without `scrollEventThrottle` a browser reports only the start and the end of a scroll. */
const PlainScroll = (props: ScrollViewProps) => <ScrollView scrollEventThrottle={1} {...props} />;
const KeyboardScroll = (props: ScrollViewProps) => <KeyboardAwareScroll scrollEventThrottle={1} {...props} />;

export function ListFrame<Row>({
  meta,
  list,
  variant = 'flat',
  getData,
  shouldGetInitialData = false,
  onEndReached,
  disableRefresh = false,
  renderHeader,
  renderFooter,
  renderEmpty,
  renderError,
  collapseBottomPadding = false,
  contentContainerStyle,
  fullHeight = !list.data?.length,
  horizontal = false,
  inverted = false,
  keepsPlaceAtTop = false,
  isKeyboardAware = false,
  loadingSize = 'large',
  testID,
  children,
  ...box
}: Props<Row>) {
  const { refresh, retry, reachEnd, hasNextPageFailed } = useListRequests(meta, {
    getData,
    shouldGetInitialData,
    onEndReached,
  });
  // FlashList keeps the rows in view where they are, which would hide a new first row from whoever is at the top.
  const [isAtTop, setIsAtTop] = useState(true);
  const isLoading = getIsLoading(meta);
  // The empty view would flash up in the first frame of a list that is about to load.
  const isStarting = shouldGetInitialData && meta.status === ApiStatus.NotStarted;
  const failure =
    meta.status === ApiStatus.Failure ? (renderError?.(retry) ?? <FailureView onRetry={retry} />) : null;
  const spinner =
    meta.status === ApiStatus.LoadingNext ? (
      <LoadingIndicator paddingTop testID={testID && `${testID}LoadingNext`} />
    ) : null;

  // Beside the rows, it is where the user looks: at the top after a pull, and at the end for the next page.
  const besideRows = list.data?.length ? failure : null;
  const header = (
    <>
      {typeof renderHeader === 'function' ? renderHeader() : renderHeader}
      {!hasNextPageFailed && besideRows}
    </>
  );
  const footer = (
    <>
      {hasNextPageFailed && besideRows}
      {renderFooter ? renderFooter() : spinner}
    </>
  );

  return (
    <Box flex {...box}>
      {children}
      <Fade duration={isLoading ? 0 : undefined} flex fullWidth in={!isLoading}>
        <FlashList
          {...list}
          CellRendererComponent={ListCell}
          ListEmptyComponent={failure ?? (isStarting ? null : renderEmpty?.())}
          ListFooterComponent={inverted ? header : footer}
          ListHeaderComponent={inverted ? footer : header}
          // Otherwise a row whose entry has moved would keep its old index.
          extraData={list.data}
          contentContainerStyle={StyleSheet.flatten([
            variant === 'flat' && !horizontal && styles.topPadding,
            fullHeight && styles.fullHeight,
            !collapseBottomPadding && !horizontal && extraScrollStyle,
            contentContainerStyle,
          ])}
          horizontal={horizontal}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={
            inverted ? startingAtBottom : { disabled: isAtTop && !keepsPlaceAtTop }
          }
          onEndReached={inverted ? undefined : reachEnd}
          onEndReachedThreshold={END_REACHED_THRESHOLD}
          onScroll={event => {
            setIsAtTop(event.nativeEvent.contentOffset.y <= 1);
            list.onScroll?.(event);
          }}
          onStartReached={inverted ? reachEnd : undefined}
          onStartReachedThreshold={END_REACHED_THRESHOLD}
          refreshControl={
            refresh && !disableRefresh && !horizontal ? (
              <StatusRefreshControl onRefresh={refresh} status={meta.status} />
            ) : undefined
          }
          renderScrollComponent={isKeyboardAware ? KeyboardScroll : PlainScroll}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          testID={list.testID ?? testID}
        />
      </Fade>
      {isLoading && (
        <LoadingIndicator size={loadingSize} testID={testID && `${testID}Loading`} variant="overlay" />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({ topPadding: { paddingTop: 16 }, fullHeight: { flexGrow: 1 } });
