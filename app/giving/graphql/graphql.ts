// Parses a GraphQL document, and types it by the server's schema. `npx gql.tada generate-output` updates schema.d.ts.
import { gql } from '@apollo/client';
import type { initGraphQLTada } from 'gql.tada';
import type { introspection } from './schema';

type Graphql = initGraphQLTada<{
  introspection: introspection;
  disableMasking: true;
  scalars: { DateTime: string; GUID: string };
}>;

/** The text must be known at compile time: fields that several documents share are constants, not fragments. */
export const graphql = gql as unknown as Graphql;
