// Mocks the GraphQL server: answers with made-up values, never, or with an error.
import { ApolloLink } from '@apollo/client';
import {
  execute,
  type GraphQLFieldResolver,
  type GraphQLOutputType,
  type GraphQLSchema,
  getNullableType,
  isAbstractType,
  isEnumType,
  isListType,
  isObjectType,
} from 'graphql';
import { defer, NEVER, type Observable, of } from 'rxjs';
import { fakeData } from './fakeData';

/**
 * Builds the Apollo link that takes the server's place, by state. For data, graphql's own
 * `execute` runs the query against the schema with one resolver for all fields, which asks
 * `makeUp` for whatever the parent object lacks. Objects are made with nothing but their
 * `__typename`, so execution goes on into them and makes up just the fields that the query
 * selects.
 */
export const QueryState = { Data: 'data', Loading: 'loading', Error: 'error' } as const;
export type QueryState = (typeof QueryState)[keyof typeof QueryState];

/** Values by the name of their type, in place of the made-up ones. */
export type MockResolvers = Record<string, () => unknown>;

const scalars: MockResolvers = {
  Boolean: () => fakeData.number(2) === 1,
  // `Date.UTC` carries surplus days over: a draw of 31 means January 32, which is 1 February 2020.
  DateTime: () => new Date(Date.UTC(2020, 0, 1 + fakeData.number(365))).toISOString(),
  Float: () => fakeData.number(1000) / 10,
  GUID: fakeData.uuid,
  ID: fakeData.uuid,
  Int: () => fakeData.number(100),
};

function makeUp(schema: GraphQLSchema, mocks: MockResolvers, given: GraphQLOutputType): unknown {
  // Without its non-null wrapper a nullable type looks the same, so nullable fields get made-up
  // values too.
  const type = getNullableType(given);
  if (isListType(type)) return [makeUp(schema, mocks, type.ofType), makeUp(schema, mocks, type.ofType)];
  // Comes before the other kinds, so a mock can replace an enum, interface or object as well.
  // Lists are unwrapped by then: it makes one item, not the list.
  if (mocks[type.name]) return mocks[type.name]!();
  if (isEnumType(type)) return type.getValues()[0]?.value;
  // `DeletableEntity`, for example, becomes a `Bookmark`, whose `__typename` tells `execute` the
  // concrete type.
  if (isAbstractType(type)) return makeUp(schema, mocks, schema.getPossibleTypes(type)[0]!);
  return isObjectType(type) ? { __typename: type.name } : (scalars[type.name] ?? fakeData.word)();
}

function createDataLink(schema: GraphQLSchema, mocks: MockResolvers) {
  const fieldResolver: GraphQLFieldResolver<Record<string, unknown> | undefined, unknown> = (
    source,
    _,
    __,
    { fieldName, returnType },
  ) => source?.[fieldName] ?? makeUp(schema, mocks, returnType);
  // `defer` starts the execution on subscription, not when the link is called.
  return new ApolloLink(
    ({ query, variables, operationName }) =>
      defer(async () =>
        execute({ schema, document: query, variableValues: variables, operationName, fieldResolver }),
      ) as Observable<ApolloLink.Result>,
  );
}

export function createMockLink(schema: GraphQLSchema, state: QueryState, mocks: MockResolvers = {}) {
  switch (state) {
    case QueryState.Data:
      return createDataLink(schema, mocks);
    case QueryState.Loading:
      return new ApolloLink(() => NEVER);
    case QueryState.Error:
      // This is a result with errors in it, not a failed request.
      return new ApolloLink(() => of({ errors: [{ message: 'Custom GraphQL error' }] }));
    default:
      throw new Error(`${state} is unsupported`);
  }
}
