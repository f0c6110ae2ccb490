import type { Feature } from '@/app/core/store/feature';
import { LazyPlaceholder } from '@/app/navigation/placeholders';
import { backHeader } from '@/app/navigation/screenOptions';
import { givingLinkRoutine, givingRootSaga } from './givingLink';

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
  sagas: [givingRootSaga],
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
  errorModals: { [givingLinkRoutine.FAILURE]: () => undefined },
};
