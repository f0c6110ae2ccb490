import { ApolloProvider } from '@apollo/client/react';
import { type ReactNode, useLayoutEffect } from 'react';
import { type Client, setClient } from '@/app/giving/graphql/client';

interface Props {
  mockClient: Client;
  children: ReactNode;
}

/** Gives the client to Apollo's hooks, and to the components that wait for the app's own. */
export function MockGraphqlProvider({ mockClient, children }: Props) {
  useLayoutEffect(() => {
    setClient(mockClient);
    return () => setClient(undefined);
  }, [mockClient]);
  return <ApolloProvider client={mockClient}>{children}</ApolloProvider>;
}
