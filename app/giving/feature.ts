import type { Feature } from '@/app/core/store/feature';
import { LazyPlaceholder } from '@/app/navigation/placeholders';
import { backHeader } from '@/app/navigation/screenOptions';
import { bookmarksReducer } from './bookmarks/bookmarks';
import { bookmarksRootSaga } from './bookmarks/bookmarksSaga';
import { givingLinkRoutine, givingRootSaga } from './givingLink';
import { GraphqlClientProvider } from './graphql/GraphqlClientProvider';
import { trackedMutationReducer } from './graphql/trackedMutations';

declare module '@/app/navigation/routes' {
  interface Routes {
    AllTransactions: undefined;
    TransactionDetails: undefined;
    GivingStatementsContainer: undefined;
    GivingStatementPDFContainer: { screenTitle?: string } | undefined;
    PDFContainer: { screenTitle?: string } | undefined;
  }
}

export const givingFeature: Feature = {
  slices: { bookmarks: bookmarksReducer, tracked_mutation: trackedMutationReducer },
  saved: { tracked_mutation: 'whole' },
  sagas: [givingRootSaga, bookmarksRootSaga],
  screens: {
    AllTransactions: { screen: LazyPlaceholder, options: backHeader('Transactions') },
    TransactionDetails: { screen: LazyPlaceholder, options: backHeader('Transactions') },
    GivingStatementsContainer: { screen: LazyPlaceholder, options: backHeader('Giving Statements') },
    GivingStatementPDFContainer: {
      screen: LazyPlaceholder,
      options: context => backHeader(context.route.params?.screenTitle ?? 'Giving Statement')(context),
    },
    PDFContainer: {
      screen: LazyPlaceholder,
      options: context => backHeader(context.route.params?.screenTitle ?? 'PDF')(context),
    },
  },
  layers: { aroundApp: GraphqlClientProvider },
  errorModals: { [givingLinkRoutine.FAILURE]: () => undefined },
};
