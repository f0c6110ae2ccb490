// In-memory state of the GraphQL API: what each user has in each church. Lost on restart.
import type { Church } from '@/server/content/source';
import { findByNumber, type IdentityState } from '@/server/identity/state';
import type { World } from '@/server/world';
import type { BookmarkRecord } from './bookmarks';
import { demoMembers, type FirstContents } from './demoMembers';
import type { Gift } from './gifts';

export interface Membership {
  church: Church;
  /** The oldest first. */
  bookmarks: BookmarkRecord[];
  /** The newest first. */
  gifts: Gift[];
  /** Beside the annual ones. */
  hasQuarterlyStatements?: boolean;
  /** When each statement was first downloaded, by its period. */
  downloads: Map<string, string>;
}

export interface StatementLink {
  /** The key of the identity whose statement it opens. */
  owner: string;
  church: Church;
  period: string;
  /** In milliseconds. */
  expiresAt: number;
}

export interface GraphqlState {
  /** By the identity's key and the church's keyword. Each is created when it is first needed. */
  memberships: Map<string, Map<string, Membership>>;
  /** What the demo's members have from the start, by the identity's key. */
  firstContents: Map<string, FirstContents>;
  /** By the token in their URL. */
  statementLinks: Map<string, StatementLink>;
}

/** An operation that the API has carried out. */
export interface OperationRecord {
  name: string;
  /** Null for an anonymous identity. */
  user: string | null;
  receivedAt: string;
}

export const createGraphqlState = (identities: IdentityState): GraphqlState => ({
  memberships: new Map(),
  firstContents: new Map(
    Object.entries(demoMembers).map(([number, contents]) => [
      findByNumber(identities, { country_code: 'USA', number })!.key,
      contents,
    ]),
  ),
  statementLinks: new Map(),
});

export function membershipOf({ graphql, now }: World, owner: string, church: Church): Membership {
  const ofOwner = graphql.memberships.get(owner) ?? new Map<string, Membership>();
  graphql.memberships.set(owner, ofOwner);
  let membership = ofOwner.get(church.keyword);
  if (!membership) {
    const contents = graphql.firstContents.get(owner)?.[church.keyword]?.(now);
    membership = { church, bookmarks: [], gifts: [], downloads: new Map(), ...contents };
    ofOwner.set(church.keyword, membership);
  }
  return membership;
}
