// Gives lazy-loaded screens the GraphQL client, for Apollo's hooks. Start-up code must not import it.
import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { useClient } from './client';

interface Props {
  /** Shown until there is a client. */
  loading?: ReactNode;
  children: ReactNode;
}

/** A new client remounts nothing: Apollo's hooks follow it. Only their `previousData` keeps the last user's answer. */
export function WithClient({ loading = null, children }: Props) {
  const client = useClient();
  return client ? <ApolloProvider client={client}>{children}</ApolloProvider> : loading;
}
