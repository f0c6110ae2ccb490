// Pages through all of the user's gifts.
import { useQuery } from '@apollo/client/react';
import { useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { getOlsonTimezone } from '@/app/core/store/getOlsonTimezone';
import { useAppSelector } from '@/app/core/store/hooks';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { IndividualGivingTransactionsDocument } from '@/app/giving/graphql/givingDocuments';
import { WithClient } from '@/app/giving/graphql/WithClient';
import { usePaging } from '@/app/giving/paging/usePaging';
import type { ScreenProps } from '@/app/navigation/routes';
import { getOrgKeyFromActiveTenant } from '@/app/tenant/tenant';
import { useMount } from '@/lib/hooks/useMount';
import { AllTransactionsList } from './AllTransactionsList';
import { hasGifts } from './gift';

const pageSize = 20;

export function AllTransactionsContainer(props: ScreenProps<'AllTransactions'>) {
  useMount(() => Analytics.saveEvent({ event: 'ViewAllTransactions', attributes: { Source: 'MyGiving' } }));
  return (
    <WithClient loading={<LoadingView />}>
      <AllTransactions {...props} />
    </WithClient>
  );
}

function AllTransactions({ navigation }: ScreenProps<'AllTransactions'>) {
  const [lastUpdate, setLastUpdate] = useState(() => new Date().toISOString());
  const query = useQuery(IndividualGivingTransactionsDocument, {
    variables: { organizationKey: useAppSelector(getOrgKeyFromActiveTenant), cursor: { size: pageSize } },
    // Cached, each page would take longer than the one before, and the phone would store the whole list.
    fetchPolicy: 'no-cache',
  });
  const individual = query.data?.individual;
  const isMalformed = !hasGifts(individual);
  const page = isMalformed ? undefined : individual?.givingTransactions;
  const hasMore = page?.paging?.hasNextPage ?? !isMalformed;

  const fetchNextPage = () =>
    query.fetchMore({
      variables: { cursor: { size: pageSize, after: page?.paging?.last } },
      updateQuery(held, { fetchMoreResult: next }) {
        if (!held.individual || !next.individual || !hasGifts(next.individual)) return next;
        const { items } = held.individual.givingTransactions;
        const { givingTransactions } = next.individual;
        return {
          ...next,
          individual: {
            ...next.individual,
            givingTransactions: { ...givingTransactions, items: [...items, ...givingTransactions.items] },
          },
        };
      },
    });
  const { isOnline, isFetchingMore, refresh, ...paging } = usePaging({
    query,
    fetchNextPage: page && hasMore ? fetchNextPage : undefined,
  });

  return (
    <AllTransactionsList
      {...paging}
      error={paging.error || isMalformed}
      transactions={page?.items ?? []}
      olsonTimezone={useAppSelector(getOlsonTimezone)}
      hasMore={hasMore}
      isGettingMore={isOnline && !paging.isRefreshing && (isFetchingMore || hasMore)}
      lastUpdate={lastUpdate}
      refresh={() => {
        if (refresh()) setLastUpdate(new Date().toISOString());
      }}
      onPress={transaction =>
        navigation.navigate('TransactionDetails', { transaction, source: 'TransactionList' })
      }
    />
  );
}
