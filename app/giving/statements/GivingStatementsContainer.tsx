// Pages through the user's giving statements.
import { useApolloClient, useQuery } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { useAppSelector } from '@/app/core/store/hooks';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import {
  GetGivingStatementsDocument,
  GetGivingStatementsUnreadCountDocument,
} from '@/app/giving/graphql/givingDocuments';
import { WithClient } from '@/app/giving/graphql/WithClient';
import { usePaging } from '@/app/giving/paging/usePaging';
import type { ScreenProps } from '@/app/navigation/routes';
import { getOrgKeyFromActiveTenant } from '@/app/tenant/tenant';
import { useMount } from '@/lib/hooks/useMount';
import { GivingStatementsListView } from './GivingStatementsListView';

export function GivingStatementsContainer(props: ScreenProps<'GivingStatementsContainer'>) {
  useMount(() =>
    Analytics.saveEvent({ event: 'ViewAllGivingStatement', attributes: { Source: 'MyGiving' } }),
  );
  return (
    <WithClient loading={<LoadingView />}>
      <GivingStatements {...props} />
    </WithClient>
  );
}

function GivingStatements({ navigation }: ScreenProps<'GivingStatementsContainer'>) {
  const organizationKey = useAppSelector(getOrgKeyFromActiveTenant);
  const query = useQuery(GetGivingStatementsDocument, {
    variables: { organizationKey, paging: { size: 15 } },
    fetchPolicy: 'network-only',
  });
  useFreshUnreadCount(organizationKey);

  const answer = query.data?.givingStatements;
  const page = answer && 'items' in answer ? answer : undefined;
  const fetchNextPage = () =>
    query.fetchMore({
      variables: { paging: { size: 10, after: page?.paging.last } },
      // A failure of the next page replaces the list.
      updateQuery: ({ givingStatements: held }, { fetchMoreResult: { givingStatements: next } }) => ({
        givingStatements:
          'items' in held && 'items' in next ? { ...next, items: [...held.items, ...next.items] } : next,
      }),
    });
  const hasMore = page?.paging.hasNextPage ?? false;
  const { isOnline, error, refresh, ...paging } = usePaging({
    query,
    fetchNextPage: hasMore ? fetchNextPage : undefined,
  });

  // The server's list says so only after the download, and once it is fetched again.
  const [readKeys, setReadKeys] = useState<readonly string[]>([]);

  return (
    <GivingStatementsListView
      {...paging}
      error={error || (!!answer && !page)}
      givingStatements={page?.items ?? []}
      appPrimaryColor={useAppSelector(getAppPrimaryColor)}
      hasMore={hasMore}
      isStatementLocallyRead={key => readKeys.includes(key)}
      refresh={() => void refresh()}
      onPress={({ givingStatementKey, givingStatementRun: { name } }) => {
        if (isOnline) setReadKeys(keys => [...keys, givingStatementKey]);
        navigation.navigate('GivingStatementPDFContainer', { givingStatementKey, screenTitle: name });
      }}
    />
  );
}

/** My Giving reads the same cached count for its badge, so the answer counts even after the user has left. */
function useFreshUnreadCount(organizationKey: string) {
  const client = useApolloClient();
  useFocusEffect(
    useCallback(() => {
      const query = GetGivingStatementsUnreadCountDocument;
      // The client logs a failure.
      client.query({ query, variables: { organizationKey }, fetchPolicy: 'network-only' }).catch(() => {});
    }, [client, organizationKey]),
  );
}
