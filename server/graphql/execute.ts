// Runs the operations of the GraphQL API. Loaded with the first one, since the library is large.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  type DocumentNode,
  execute,
  GraphQLError,
  type GraphQLScalarType,
  getOperationAST,
  getVariableValues,
  parse,
  validate,
} from 'graphql';
import { nameOf } from '@/server/identity/state';
import { type Check, isText, WrongCall } from '@/server/wrongCall';
import { type Context, resolvers } from './resolvers';

export interface OperationRequest {
  query: string;
  operationName?: string | null;
  variables?: Record<string, unknown> | null;
}

/**
 * Each name has to be a scalar that `schema.graphql` declares. Otherwise `getType` finds nothing,
 * and the loop below fails as soon as this module is loaded.
 */
const scalars: Record<string, Check> = {
  GUID: value => isText(value) && /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(value as string),
  DateTime: value => isText(value) && !Number.isNaN(Date.parse(value as string)),
};

const schema = buildSchema(readFileSync(join(__dirname, 'schema.graphql'), 'utf8'));
for (const [name, isValid] of Object.entries(scalars)) {
  // A scalar from `buildSchema` lets any value through, so its parser is replaced by one that
  // checks. What it throws for a variable is collected by `getVariableValues`, and `run` refuses
  // the call with it.
  (schema.getType(name) as GraphQLScalarType).parseValue = value => {
    if (isValid(value)) return value;
    throw new TypeError(`${JSON.stringify(value)} is no ${name}`);
  };
}

/**
 * Does nothing without errors, so it can be given each check's result directly, even an undefined
 * one.
 */
function refuse(errors: readonly Error[] = []): void {
  if (errors.length > 0) throw new WrongCall(errors.map(({ message }) => message).join(' '));
}

function read(query: string): DocumentNode {
  try {
    return parse(query);
  } catch (error) {
    throw new WrongCall((error as Error).message);
  }
}

export async function run({ query, operationName, variables }: OperationRequest, context: Context) {
  const document = read(query);
  refuse(validate(schema, document));
  // Without a name this finds an operation only if the document has exactly one. Several
  // operations and no name are refused.
  const operation = getOperationAST(document, operationName);
  if (!operation) throw new WrongCall(`The document has no operation "${operationName ?? ''}"`);
  // `execute` would check the variables too, but report them inside a result. Checking them here
  // refuses the call before it is recorded or any resolver runs.
  refuse(getVariableValues(schema, operation.variableDefinitions ?? [], variables ?? {}).errors);

  // The newest comes first. Recorded before it is executed, so an operation whose resolvers fail
  // is listed as well.
  context.world.recorder.operations.unshift({
    name: operation.name?.value ?? 'Unnamed',
    user: nameOf(context.identity),
    receivedAt: new Date().toISOString(),
  });
  const result = await execute({
    schema,
    document,
    operationName,
    variableValues: variables,
    rootValue: resolvers,
    contextValue: context,
  });
  // The resolvers refuse with a GraphQLError. Anything else is a malformed call or a bug of theirs.
  for (const { originalError } of result.errors ?? []) {
    if (originalError && !(originalError instanceof GraphQLError)) throw originalError;
  }
  return result;
}
