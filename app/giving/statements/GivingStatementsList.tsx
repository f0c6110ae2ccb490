import { StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { roleOr } from '@/app/design/basics/roleOr';
import { useTheme } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { Metrics } from '@/app/design/tokens/metrics';
import type { GivingStatement } from '@/app/giving/graphql/givingDocuments';
import { PagedListFooter } from '@/app/giving/paging/PagedListFooter';
import { ListHeader } from '@/app/lists/ListHeader';
import { RowList } from '@/app/lists/RowList';
import { PullToRefresh } from '@/platform/ui/pullToRefresh';
import { GivingStatementListItem } from './GivingStatementListItem';

export interface GivingStatementsListProps {
  givingStatements: readonly GivingStatement[];
  appPrimaryColor: string;
  hasMore: boolean;
  isFetchingMore: boolean;
  /** Also while the first statements are awaited. */
  isRefreshing: boolean;
  isStatementLocallyRead(givingStatementKey: string): boolean;
  getMore(): void;
  onPress(givingStatement: GivingStatement): void;
  onRefresh(): void;
}

const getKey = ({ givingStatementKey }: GivingStatement) => givingStatementKey;

/** FlashList would hold the former first row in place, and so leave new statements above the viewport. */
const keepOffset = { disabled: true };

export function GivingStatementsList({
  givingStatements,
  appPrimaryColor,
  hasMore,
  isFetchingMore,
  isRefreshing,
  isStatementLocallyRead,
  getMore,
  onPress,
  onRefresh,
}: GivingStatementsListProps) {
  const { background, text } = useTheme().themeColors;
  return (
    <RowList
      data={givingStatements}
      keyExtractor={getKey}
      extraData={isStatementLocallyRead}
      renderItem={({ item }) => (
        <GivingStatementListItem
          givingStatement={item}
          onPress={onPress}
          appPrimaryColor={appPrimaryColor}
          isStatementLocallyRead={isStatementLocallyRead(item.givingStatementKey)}
        />
      )}
      ListHeaderComponent={
        featureFlags.APP_UI_REFRESH() ? (
          <ListHeader title="ALL GIVING STATEMENTS" containerStyle={styles.header} />
        ) : (
          <View style={styles.space} />
        )
      }
      ListFooterComponent={
        <PagedListFooter
          isComplete={!hasMore && !isFetchingMore && !isRefreshing}
          isGettingMore={isFetchingMore}
          message="All giving statements are displayed"
        />
      }
      maintainVisibleContentPosition={keepOffset}
      onEndReached={getMore}
      onEndReachedThreshold={0.25}
      refreshControl={
        <PullToRefresh
          refreshing={isRefreshing}
          onRefresh={onRefresh}
          color={roleOr(text.primary, Colors.GREY_DARK_200)}
          backgroundColor={background.default}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  space: { height: 16 },
  header: { marginTop: 24, marginHorizontal: Metrics.cardHorizontalSpacing },
});
