// Stories of gifts: their rows, lists and details.
import { ScrollView, StyleSheet } from 'react-native';
import {
  AllTransactionsList,
  type AllTransactionsListProps,
} from '@/app/giving/transactions/AllTransactionsList';
import { Details } from '@/app/giving/transactions/Details';
import { TransactionList } from '@/app/giving/transactions/TransactionList';
import { TransactionListItem } from '@/app/giving/transactions/TransactionListItem';
import type { StoryFunction } from '@/catalogue/engine/stories';
import * as gifts from '@/catalogue/fixtures/transactions';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

/**
 * The keys are the section titles and also the React keys, so they must stay unique. Sections
 * appear in the order written here.
 */
const rows = {
  'Successful Transaction': gifts.paymentTransaction,
  'Refunded Transaction': gifts.wasRefundedPayment,
  'Is a Refund Transaction': gifts.isARefundPayment,
  'Non Cash Gift Transaction': gifts.nonCashTransaction,
  'Non Gift Transaction with Zero Amount': gifts.nonCashTransactionWithZeroAmount,
  'Non Gift Transaction with NON Zero Amount': gifts.nonCashTransactionWithNonZeroAmount,
  'Failed Payment': gifts.failedPayment,
  'Processing Payment': gifts.processingPayment,
  'Long names': gifts.paymentTransactionWithLongNames,
  'Long amount': gifts.paymentTransactionWithLongAmount,
  'Payment Over a Million': gifts.paymentOverAMillion,
  'No Fund Transaction': gifts.noFundTransaction,
};

/**
 * Puts all the row variants on one scrolling page, so they can be compared with each other. It is
 * exported as a component and is not among the stories that the default export registers. Presses
 * do nothing.
 */
export const TransactionCards = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {Object.entries(rows).map(([title, transaction]) => (
      <StoryRow key={title}>
        <StorySection title={title}>
          <TransactionListItem transaction={transaction} onPress={() => {}} />
        </StorySection>
      </StoryRow>
    ))}
  </ScrollView>
);

/**
 * Each key becomes the name of a story. 'Payment' and 'Payment | No Internet' share one
 * transaction on purpose: what sets them apart is the connection flag, which `stories` derives
 * from the name.
 */
const details = {
  Payment: gifts.paymentTransaction,
  'Payment with Zero Value': gifts.paymentTransactionWithZeroValue,
  'Payment | Check': gifts.checkTransaction,
  'Payment | No Internet': gifts.paymentTransaction,
  'Payment | Refund': gifts.isARefundPayment,
  'Payment | Was Refunded': gifts.wasRefundedPayment,
  'Payment | Scheduled': gifts.isScheduledPayment,
  'Non-cash Gift': gifts.nonCashTransaction,
  'Non-cash Gift with Zero Amount': gifts.nonCashTransactionWithZeroAmount,
  'Non-cash Gift with NON Zero Amount': gifts.nonCashTransactionWithNonZeroAmount,
  'Long strings': gifts.longStringsTransaction,
  'No Fund': gifts.noFundTransaction,
  'Tax Deductible Fund': gifts.taxDeductibleFund,
  'Non cash other': gifts.nonCashOtherTransaction,
};

/**
 * The resting state of the full list: loaded, online, with more to fetch. Each entry of `lists`
 * overrides a few of these props. `lastUpdate` is in UTC, so in US/Central, five hours behind in
 * May, 22:45 is 17:45 on the same day.
 */
const list: AllTransactionsListProps = {
  error: false,
  transactions: gifts.listOfTransactions,
  onPress() {},
  hasMore: true,
  isGettingMore: false,
  isRefreshing: false,
  refresh: () => console.info('Refreshing'),
  lastUpdate: '2020-05-25T22:45:00Z',
  getMore: () => console.info('Get More Transactions!'),
  olsonTimezone: 'US/Central',
  displayOfflineBanner: false,
  isOfflineOnMount: false,
  isInitialLoad: false,
};

/**
 * Only the differences from `list` are given. 'Error fetching transactions', for example, ends up
 * with `hasMore: false` and `error: true` while the transactions stay filled, so it shows an error
 * with gifts already on screen and not an empty list.
 */
const lists: Record<string, Partial<AllTransactionsListProps>> = {
  'List of transactions': {},
  Refreshing: { isRefreshing: true },
  'Fetching more content': { isGettingMore: true },
  'No more transactions to fetch': { hasMore: false },
  'Error fetching transactions': { hasMore: false, error: true },
  Offline: { isOfflineOnMount: true },
};

/**
 * Registers one story per entry of `details`, a single one for the plain list, and one per entry
 * of `lists`. Calling `storiesOf` again with the same title inside a loop adds to the same
 * heading.
 */
const stories: StoryFunction = storiesOf => {
  for (const [name, transaction] of Object.entries(details)) {
    // The comparison with the name is what makes the offline variant. Renaming that key in
    // `details` without changing the string here would silently turn it into a second online
    // payment. Auckland is at least 12 hours ahead of UTC, so a gift made in the afternoon by UTC
    // falls on the next day there.
    storiesOf('Components|Payment Details').add(name, () => (
      <Details
        transaction={transaction}
        olsonTimezone="Pacific/Auckland"
        hasInternetConnection={name !== 'Payment | No Internet'}
      />
    ));
  }
  storiesOf('Components|TransactionList').add('TransactionList', () => (
    <TransactionList transactions={gifts.listOfTransactions} onPress={() => {}} olsonTimezone="US/Central" />
  ));
  for (const [name, props] of Object.entries(lists)) {
    // The order of the spreads matters: `props` comes second so that its few values win over the
    // defaults in `list`.
    storiesOf('Screens|AllTransactions').add(name, () => <AllTransactionsList {...list} {...props} />);
  }
};

export default stories;

const styles = StyleSheet.create({
  page: { marginTop: 50, marginBottom: 70 },
  content: { paddingBottom: 30 },
});
