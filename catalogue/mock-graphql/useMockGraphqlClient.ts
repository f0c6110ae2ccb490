import type { ApolloLink } from '@apollo/client';
import { buildSchema } from 'graphql';
import { useMemo, useState } from 'react';
import { Client, ObservedCache } from '@/app/giving/graphql/createGraphqlClient';
import { resetFakeData } from './fakeData';
import { createMockLink, type MockResolvers, type QueryState } from './mockLink';

export interface MockOptions {
  /** In the schema definition language. */
  schema: string;
  mockResolvers?: MockResolvers;
  /** Fills the cache before the first story reads it. */
  clientSetup?(parts: { link: ApolloLink; cache: ObservedCache }): void;
}

/** The church of all stories. */
export const applicationUuid = 'application-uuid';

/** A GraphQL client without a server. Another state gives a new one, with a new cache. */
export function useMockGraphqlClient({
  schema: text,
  mockResolvers,
  state,
  clientSetup,
}: MockOptions & { state: QueryState }) {
  resetFakeData();
  const [schema] = useState(() => buildSchema(text));
  const mockClient = useMemo(() => {
    const link = createMockLink(schema, state, mockResolvers);
    const cache = new ObservedCache();
    clientSetup?.({ link, cache });
    return new Client({ applicationUuid, cache, link });
  }, [schema, mockResolvers, state, clientSetup]);
  return { mockClient };
}
