// Fetches what the My Giving tab shows.
import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';
import { useMemo } from 'react';
import { getOlsonTimezone } from '@/app/core/store/getOlsonTimezone';
import { useAppSelector } from '@/app/core/store/hooks';
import {
  type GivingTransaction,
  IndividualGivingOverviewDocument,
} from '@/app/giving/graphql/givingDocuments';
import { hasGifts } from '@/app/giving/transactions/gift';
import { getOrgKeyFromActiveTenant } from '@/app/tenant/tenant';
import { useAtPresent } from '@/platform/appState/useAtPresent';
import { pickYears, type YearlyGivingTotals } from './yearlyTotals';

export interface MyGivingOverviewResult {
  /** The latest gifts, newest first. */
  transactions: readonly GivingTransaction[];
  yearlyGivingTotals: YearlyGivingTotals;
  unreadGivingStatementsCount: number;
  hasGivingStatements: boolean;
  /** The first answer is awaited. While it is refreshed, the previous one stays. */
  loading: boolean;
  error: boolean;
  refetch(): void;
}

export function useFetchMyGivingOverview({ skip = false } = {}): MyGivingOverviewResult {
  const organizationKey = useAppSelector(getOrgKeyFromActiveTenant);
  const olsonTimezoneId = useAppSelector(getOlsonTimezone);
  const thisYear = useAtPresent(() => new Date().getFullYear());
  const { data, loading, error, refetch } = useQuery(IndividualGivingOverviewDocument, {
    variables: { organizationKey, olsonTimezoneId, years: [thisYear - 1, thisYear], cursor: { size: 3 } },
    skip: skip || !organizationKey,
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: false,
  });
  return useMemo(
    () => ({
      ...readOverview(data, thisYear),
      loading: loading && !data,
      error: !!error || !hasGifts(data?.individual),
      // Its failure arrives as `error`.
      refetch: () => void refetch().catch(() => {}),
    }),
    [data, thisYear, loading, error, refetch],
  );
}

function readOverview(data: ResultOf<typeof IndividualGivingOverviewDocument> | undefined, thisYear: number) {
  const transactions = data?.individual?.givingTransactions?.items ?? [];
  // Without gifts the totals are zero, whatever the server says.
  const totals = transactions.length > 0 && data?.individual?.givingAnnualTotals?.totalsByYear;
  const statements =
    data?.givingStatements?.__typename === 'CursorPagedOutputOfGivingStatementResult'
      ? data.givingStatements
      : undefined;
  return {
    transactions,
    yearlyGivingTotals: pickYears(totals || [], thisYear),
    unreadGivingStatementsCount: statements?.totals?.unreadCount ?? 0,
    hasGivingStatements: (statements?.paging?.totalItemCount ?? 0) > 0,
  };
}
