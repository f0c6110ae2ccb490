/** The bookmark part of the GraphQL API's schema. */
export const bookmarksSchema = `
directive @cacheControl(maxAge: Int, scope: CacheControlScope) on FIELD_DEFINITION | OBJECT | INTERFACE

type Application {
  id: GUID!
}

type Bookmark implements DeletableEntity {
  id: String!
  application: Application!
  addedAt: DateTime!
  target: BookmarkTarget!
  snapshot: BookmarkSnapshot!
  removed: Boolean
}

input BookmarkInput {
  id: String!
  applicationUuid: GUID!
  addedAt: DateTime!
  target: BookmarkTargetInput!
  snapshot: SnapshotInput!
}

type BookmarkSnapshot {
  title: String!
  subtitle: String
  image: String
}

type BookmarkTarget {
  containerUuid: GUID!
  itemUuid: GUID!
  itemFeedGuid: String
}

input BookmarkTargetInput {
  containerUuid: GUID!
  itemUuid: GUID!
  itemFeedGuid: String
}

enum CacheControlScope {
  PUBLIC
  PRIVATE
}

"A date and time as ISO 8601 text."
scalar DateTime

interface DeletableEntity {
  removed: Boolean
}

"A UUID as text."
scalar GUID

scalar IdentityKey

type Mutation {
  createBookmark(bookmark: BookmarkInput!): Bookmark!
  deleteBookmark(id: String!): DeletableEntity
}

type Query {
  getAllBookmarksForAppIdentity(applicationUuid: GUID!): [Bookmark!]!
}

input SnapshotInput {
  title: String!
  subtitle: String
  image: String
}

"A file upload."
scalar Upload
`;
