import type { ApolloLink } from '@apollo/client';
import { buildSchema, type GraphQLSchema } from 'graphql';
import { useMemo } from 'react';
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

/** By their text. Most stories have the same one, and parsing it takes as long as rendering a small story. */
const schemas = new Map<string, GraphQLSchema>();

function findSchema(text: string): GraphQLSchema {
  const schema = schemas.get(text) ?? buildSchema(text);
  schemas.set(text, schema);
  return schema;
}

/** A GraphQL client without a server. Another state gives a new one, with a new cache. */
export function useMockGraphqlClient({
  schema: text,
  mockResolvers,
  state,
  clientSetup,
}: MockOptions & { state: QueryState }) {
  resetFakeData();
  const schema = findSchema(text);
  const mockClient = useMemo(() => {
    const link = createMockLink(schema, state, mockResolvers);
    const cache = new ObservedCache();
    clientSetup?.({ link, cache });
    return new Client({ applicationUuid, cache, link });
  }, [schema, mockResolvers, state, clientSetup]);
  return { mockClient };
}
