// Checks the documents against the server's schema, and that their types follow it.
import { readFileSync } from 'node:fs';
import type { DocumentNode } from '@apollo/client';
import { minifyIntrospection, outputIntrospectionFile } from 'gql.tada/internal';
import { buildSchema, introspectionFromSchema, validate } from 'graphql';
import * as bookmarkDocuments from '@/app/giving/bookmarks/bookmarkDocuments';
import * as givingDocuments from './givingDocuments';

const serverSchema = readFileSync('server/graphql/schema.graphql', 'utf8');

/** What the client answers itself. */
const clientSchema = `
  directive @client on FIELD
  extend type Query { getBookmark(itemUuid: GUID!, itemFeedGuid: String): Bookmark }
`;

test('the documents are valid', () => {
  const schema = buildSchema(serverSchema + clientSchema);
  const documents = Object.values<DocumentNode>({ ...bookmarkDocuments, ...givingDocuments });
  expect(documents.flatMap(document => validate(schema, document))).toEqual([]);
});

test('the types are made from the present schema: `npx gql.tada generate-output` updates them', () => {
  const introspection = introspectionFromSchema(buildSchema(serverSchema), { descriptions: false });
  const types = outputIntrospectionFile(minifyIntrospection(introspection), {
    fileType: '.d.ts',
    shouldPreprocess: true,
  });
  expect(readFileSync('app/giving/graphql/schema.d.ts', 'utf8')).toBe(types);
});
