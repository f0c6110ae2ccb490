// Gifts by day: as a list that scrolls, and as plain rows for a few of them inside something that scrolls.
import type { ReactElement } from 'react';
import type { ScrollViewProps } from 'react-native';
import type { GivingTransaction } from '@/app/giving/graphql/givingDocuments';
import { RowList, type RowListOptions } from '@/app/lists/RowList';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { DayHeader } from './DayHeader';
import { type DayOrGift, groupByDay } from './groupByDay';
import { TransactionListItem } from './TransactionListItem';

interface Props {
  transactions: readonly GivingTransaction[];
  olsonTimezone: string;
  onPress(transaction: GivingTransaction): void;
}

interface ListProps extends Props, RowListOptions {
  listHeaderComponent?: ReactElement;
  footer?: ReactElement | null;
  refreshControl?: ScrollViewProps['refreshControl'];
}

const isDay = (entry: DayOrGift) => typeof entry === 'string';
const getKey = (entry: DayOrGift) => (isDay(entry) ? entry : entry.donorPlatformId);
const getType = (entry: DayOrGift) => (isDay(entry) ? 'day' : 'gift');

/** FlashList would hold the former first row in place, and so leave new gifts above the viewport. */
const keepOffset = { disabled: true };

const Entry = ({ entry, onPress }: { entry: DayOrGift; onPress: Props['onPress'] }) =>
  isDay(entry) ? <DayHeader day={entry} /> : <TransactionListItem transaction={entry} onPress={onPress} />;

export function TransactionList({
  transactions,
  olsonTimezone,
  onPress,
  listHeaderComponent,
  footer,
  ...list
}: ListProps) {
  const press = useStableCallback(onPress);
  return (
    <RowList
      {...list}
      data={groupByDay(transactions, olsonTimezone)}
      keyExtractor={getKey}
      getItemType={getType}
      renderItem={({ item }) => <Entry entry={item} onPress={press} />}
      ListHeaderComponent={listHeaderComponent}
      ListFooterComponent={footer}
      maintainVisibleContentPosition={keepOffset}
    />
  );
}

export const TransactionRows = ({ transactions, olsonTimezone, onPress }: Props) =>
  groupByDay(transactions, olsonTimezone).map(entry => (
    <Entry key={getKey(entry)} entry={entry} onPress={onPress} />
  ));
