// The grid of My List: the user's bookmarks as cards, in two columns.
import { memo, type ReactElement, useEffect, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { MiniCard } from '@/app/lists/cards/MiniCard';
import { ListHeader } from '@/app/lists/ListHeader';
import { RowList } from '@/app/lists/RowList';
import { Text } from '@/platform/ui/text';
import type { Bookmark } from './bookmarkDocuments';
import type { MyListEntry } from './mergeBookmarks';

export interface CardHandlers {
  onOpenCard(entry: MyListEntry): void;
  onAddBookmark(bookmarkId: string, itemUuid: string): void;
  onRemoveBookmark(bookmarkId: string, itemUuid: string): void;
  onShareItem(entry: MyListEntry): void;
  onShowItemNotFoundModal(bookmark: Bookmark): void;
  /** Called for each card that is shown while its item isn't known yet. */
  onMissItem?(bookmark: Bookmark): void;
}

interface Props extends CardHandlers {
  data: readonly MyListEntry[];
  appPrimaryColor: string;
  /** Scrolls with the cards. */
  header?: ReactElement;
  /** Shown in place of the cards. */
  empty?: ReactElement | null;
  /** Below the cards. */
  footer?: ReactElement | null;
}

const isRefreshed = featureFlags.APP_UI_REFRESH();

/** The margin beside the grid. The cards bring their own. */
const sideMargin = isRefreshed ? Metrics.cardHorizontalSpacing / 2 : 13;

/** In milliseconds. The items of cards that only pass by would hold up those of the cards where the list stops. */
const restingTime = 100;

const getKey = ([first]: MyListEntry[]) => first!.bookmark.id;

/** FlashList's own grid can keep a row's height for other cards, which then reach into the next row. */
const getRows = (entries: readonly MyListEntry[]) =>
  entries.flatMap((_, index) => (index % 2 ? [] : [entries.slice(index, index + 2)]));

export function MyBookmarksList({ data, header, empty, footer, ...card }: Props) {
  const slotWidth = useWindowDimensions().width / 2 - sideMargin;
  const rows = useMemo(() => getRows(data), [data]);
  return (
    <RowList
      data={rows}
      keyExtractor={getKey}
      renderItem={({ item: row }) => (
        <View style={styles.row}>
          {row.map((entry, column) => (
            <View key={column ? 'right' : 'left'} testID="bookmarkCard" style={{ width: slotWidth }}>
              <BookmarkCard {...card} entry={entry} width={slotWidth} />
            </View>
          ))}
        </View>
      )}
      extraData={slotWidth}
      ListHeaderComponent={
        <>
          {header}
          {data.length > 0 && <GridTitle />}
        </>
      }
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
    />
  );
}

function GridTitle() {
  const { title } = useThemedStyles(createTitleStyles);
  const text = 'MY BOOKMARKS';
  return isRefreshed ? (
    <ListHeader title={text} containerStyle={styles.title} />
  ) : (
    <Text accessibilityRole="header" style={[styles.title, title]}>
      {text}
    </Text>
  );
}

interface CardProps extends CardHandlers {
  entry: MyListEntry;
  width: number;
  appPrimaryColor: string;
}

const BookmarkCard = memo(function BookmarkCard({
  entry,
  width,
  appPrimaryColor,
  onOpenCard,
  onAddBookmark,
  onRemoveBookmark,
  onShareItem,
  onShowItemNotFoundModal,
  onMissItem,
}: CardProps) {
  const { bookmark, isUnavailable } = entry;
  const isItemKnown = isUnavailable || entry.uuid !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a bookmark that is fetched again is the same by its id
  useEffect(() => {
    if (isItemKnown) return;
    const timer = setTimeout(() => onMissItem?.(bookmark), restingTime);
    return () => clearTimeout(timer);
  }, [isItemKnown, bookmark.id]);
  return (
    <MiniCard
      {...entry}
      uuid={entry.uuid ?? bookmark.target.itemUuid}
      width={width}
      showFooter
      imageBackgroundColor={appPrimaryColor}
      cardStyle={styles.card}
      onPress={() => (isUnavailable ? onShowItemNotFoundModal(bookmark) : onOpenCard(entry))}
      onPressShare={() => onShareItem(entry)}
      onAddBookmark={onAddBookmark}
      onRemoveBookmark={onRemoveBookmark}
    />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: sideMargin },
  // Both cards of a row are as high as the higher one.
  card: { flexGrow: 1 },
  title: { marginTop: 24, marginBottom: 8, marginHorizontal: sideMargin + Metrics.cardSpacing },
});

const createTitleStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    title: {
      ...getFontStyleForWeight(Fonts.weight.bold),
      fontSize: Fonts.size.large,
      color: text.primary,
    },
  });
