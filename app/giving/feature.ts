/*
 * Describes the giving part to the app as one object: its reducers, sagas, screens and the
 * provider laid around the app. Screen modules are reached through `import()` inside a loader,
 * while reducers, sagas and the provider are imported directly. Of the two slices only
 * `tracked_mutation` is listed under `saved`; the removals waiting in `bookmarks` are not.
 */
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { Feature } from '@/app/core/store/feature';
import { membersOnly } from '@/app/navigation/membersOnly';
import { backHeader } from '@/app/navigation/screenOptions';
import { bookmarksReducer } from './bookmarks/bookmarks';
import { bookmarksRootSaga } from './bookmarks/bookmarksSaga';
import { givingLinkRoutine, givingRootSaga } from './givingLink';
import { GraphqlClientProvider } from './graphql/GraphqlClientProvider';
import type { GivingTransaction } from './graphql/givingDocuments';
import { trackedMutationReducer } from './graphql/trackedMutations';
import { statementHeader } from './statements/statementHeader';

/**
 * Merges these routes into the app's own `Routes` type. The keys are the same as those under
 * `screens` below, so rename both together. `undefined` marks a route without parameters.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    AllTransactions: undefined;
    TransactionDetails: { transaction: GivingTransaction; source: 'MyGiving' | 'TransactionList' };
    GivingStatementsContainer: undefined;
    GivingStatementPDFContainer: { givingStatementKey: string; screenTitle?: string };
    /** `source` goes into the analytics event. */
    PDFContainer: { url: string; source: string; cache?: boolean; screenTitle?: string };
  }
}

const AllTransactions = lazyScreen(
  async () => (await import('./transactions/AllTransactionsContainer')).AllTransactionsContainer,
);
/**
 * Kept in a constant because it is used twice: wrapped by `membersOnly` under `screens`, and bare
 * under `preload`. Both have to refer to this one lazy component, since a second lazyScreen call
 * would make another.
 */
const TransactionDetails = lazyScreen(
  async () => (await import('./transactions/TransactionDetailsContainer')).TransactionDetailsContainer,
);
const GivingStatements = lazyScreen(
  async () => (await import('./statements/GivingStatementsContainer')).GivingStatementsContainer,
);
const GivingStatementPdf = lazyScreen(
  async () => (await import('./statements/GivingStatementPDFContainer')).GivingStatementPDFContainer,
);

/**
 * `satisfies` checks the object against `Feature` but keeps its own narrower type.
 */
export const givingFeature = {
  slices: { bookmarks: bookmarksReducer, tracked_mutation: trackedMutationReducer },
  saved: { tracked_mutation: 'whole' },
  sagas: [givingRootSaga, bookmarksRootSaga],
  screens: {
    AllTransactions: { screen: membersOnly(AllTransactions), options: backHeader('Transactions') },
    TransactionDetails: { screen: membersOnly(TransactionDetails), options: backHeader('Transactions') },
    GivingStatementsContainer: {
      screen: membersOnly(GivingStatements),
      options: backHeader('Giving Statements'),
    },
    GivingStatementPDFContainer: {
      screen: membersOnly(GivingStatementPdf),
      options: statementHeader,
    },
    PDFContainer: {
      screen: lazyScreen(async () => (await import('./statements/PDFContainer')).PDFContainer),
      // A function, because the title comes from the route's parameters. With `||`, an empty title
      // becomes 'PDF' as well as a missing one.
      options: context => backHeader(context.route.params.screenTitle || 'PDF')(context),
    },
  },
  preload: { afterTabs: [TransactionDetails] },
  layers: { aroundApp: GraphqlClientProvider },
  errorModals: { [givingLinkRoutine.FAILURE]: () => undefined },
} satisfies Feature;
