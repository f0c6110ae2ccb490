// What the fields of the GraphQL API's schema answer with.
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { IANAZone } from 'luxon';
import { idOf } from '@/server/content/addresses';
import type { Church } from '@/server/content/source';
import type { Identity } from '@/server/identity/state';
import { findById, findByKeyword } from '@/server/mobile/churches';
import type { World } from '@/server/world';
import { WrongCall } from '@/server/wrongCall';
import { addBookmark, applicationOf, type BookmarkInput, removeBookmark } from './bookmarks';
import { totalOf, transactionOf } from './gifts';
import { type PagingInput, pageOf } from './paging';
import { type Membership, membershipOf } from './state';
import { publishedOn, type Statement, statementsOf } from './statements';

export interface Context {
  world: World;
  identity: Identity;
  /** Such as 'http://localhost:8420'. */
  origin: string;
}

/**
 * Five minutes in milliseconds, counted by the real clock and not by the world's `now`.
 */
const linkLife = 5 * 60_000;

/** Their giving platforms have no statements. */
const withoutStatements = ['northgate'];

/**
 * An unknown church and one without the entitlement both fail as GraphQL errors, not as wrong
 * calls with a 400.
 */
function requireEntitlement(church: Church | undefined, word: 'my list' | 'my giving'): Church {
  if (church?.has?.includes(word)) return church;
  throw new GraphQLError(`${church?.name ?? 'An unknown church'} isn't entitled to "${word}"`);
}

function requireMember({ identity }: Context): void {
  if (identity.record.is_anonymous) throw new GraphQLError('An anonymous identity has no bookmarks or gifts');
}

/**
 * Takes a church's id, whereas `openGiving` takes its keyword. The checks run first because
 * `membershipOf` creates a membership where there is none, and a refused caller would leave one
 * behind.
 */
function openBookmarks(application: string, context: Context): Membership {
  requireMember(context);
  const church = requireEntitlement(findById(application), 'my list');
  return membershipOf(context.world, context.identity.key, church);
}

function openGiving(organizationKey: string, context: Context): Membership {
  requireMember(context);
  const church = requireEntitlement(findByKeyword(organizationKey), 'my giving');
  return membershipOf(context.world, context.identity.key, church);
}

function requireWritable({ world }: Context): void {
  if (world.switches.graphql === 'refuseWrites') throw new GraphQLError('The change was refused');
}

const hasStatements = ({ keyword }: Church) => !withoutStatements.includes(keyword);

/** Differs between users and churches, so that none can ask for another's. */
const keyOf = ({ period }: Statement, { church }: Membership, { identity }: Context) =>
  idOf('statement', identity.key, church.keyword, period);

/**
 * Statements are worked out anew on each call and not stored. Their keys come from identity,
 * church and period alone, so a key from the list still matches when its download is asked for.
 */
const statementsIn = (membership: Membership, context: Context) =>
  statementsOf(membership, context.world.now).map(statement => ({
    ...statement,
    key: keyOf(statement, membership, context),
  }));

export const resolvers = {
  getAllBookmarksForAppIdentity: ({ applicationUuid }: { applicationUuid: string }, context: Context) =>
    openBookmarks(applicationUuid, context).bookmarks,

  createBookmark({ bookmark }: { bookmark: BookmarkInput }, context: Context) {
    const membership = openBookmarks(bookmark.applicationUuid, context);
    requireWritable(context);
    return addBookmark(membership, bookmark);
  },

  // Only the id arrives, so the church is read from it. An unknown church or a bookmark that is
  // already gone gets the same answer as a real removal, which lets a client repeat the call.
  deleteBookmark({ id }: { id: string }, context: Context) {
    requireMember(context);
    requireWritable(context);
    const church = findById(applicationOf(id));
    if (church) removeBookmark(membershipOf(context.world, context.identity.key, church), id);
    return { __typename: 'Bookmark', id, removed: true };
  },

  // Skips `requireMember`, since the answer depends on the church alone: an anonymous identity
  // gets one too.
  isGivingStatementsSupported: ({ organizationKey }: { organizationKey: string }) =>
    hasStatements(requireEntitlement(findByKeyword(organizationKey), 'my giving')),

  individual({ organizationKey }: { organizationKey: string }, context: Context) {
    const membership = openGiving(organizationKey, context);
    // The two functions below share the membership opened above, and each runs only if the query
    // selects its field.
    return {
      identityKey: context.identity.key,
      organizationKey,
      givingAnnualTotals({ olsonTimezoneId, years }: { olsonTimezoneId: string; years: number[] }) {
        // Luxon would turn an unknown zone into an invalid date without throwing. Its text would
        // be null, no gift would compare as within the year, and the totals would come out empty.
        if (!IANAZone.isValidZone(olsonTimezoneId)) throw new WrongCall(`No time zone "${olsonTimezoneId}"`);
        const totalsByYear = years.map(year => totalOf(membership, year, olsonTimezoneId));
        return { olsonTimezoneId, totalsByYear };
      },
      givingTransactions({ cursor }: { cursor: PagingInput }) {
        const { items, paging } = pageOf(membership.gifts, cursor);
        return { items: items.map(gift => transactionOf(gift, membership.church)), paging };
      },
    };
  },

  givingStatements(
    { organizationKeys, paging }: { organizationKeys: string[]; paging: PagingInput },
    context: Context,
  ) {
    // One church that is unknown or without giving makes the whole query fail, since `openGiving`
    // throws. One without statements does so below, but with a `GivingStatementFailure` as the
    // result in place of an error.
    const memberships = organizationKeys.map(key => openGiving(key, context));
    const failure = { __typename: 'GivingStatementFailure' };
    if (context.world.switches.graphql === 'failStatements') return { ...failure, errorCode: 'UNKNOWN' };
    if (!memberships.every(({ church }) => hasStatements(church))) {
      return { ...failure, errorCode: 'GIVING_STATEMENTS_NOT_SUPPORTED' };
    }
    // `key` repeats `givingStatementKey` because `pageOf` makes its cursors from it. It depends on
    // the church too, so the statements of several churches can share one list.
    const all = memberships.flatMap(membership =>
      statementsIn(membership, context).map(statement => ({
        key: statement.key,
        givingStatementKey: statement.key,
        emailedOn: publishedOn(statement).toISO(),
        firstDownloadedOn: membership.downloads.get(statement.period) ?? null,
        givingStatementRun: {
          givingUnitType: 'COMMUNITY_MEMBER',
          name: statement.name,
          periodFrom: statement.from.toISO(),
          periodTo: statement.to.toISO(),
          periodType: statement.type,
        },
      })),
    );
    // Counted over all statements and not just the page: with a size of 1 and two unread ones,
    // `unreadCount` is 2.
    return {
      __typename: 'CursorPagedOutputOfGivingStatementResult',
      totals: { unreadCount: all.filter(({ firstDownloadedOn }) => !firstDownloadedOn).length },
      ...pageOf(all, paging),
    };
  },

  generateGivingStatementDownloadUriForUser(
    { givingStatementKey, organizationKey }: { givingStatementKey: string; organizationKey: string },
    context: Context,
  ) {
    const membership = openGiving(organizationKey, context);
    const failure = { __typename: 'GivingStatementDownloadFailure' };
    const { graphql, switches } = context.world;
    if (switches.graphql === 'failStatements') return { ...failure, errorCode: 'UNKNOWN' };
    const { church } = membership;
    if (!hasStatements(church)) return { ...failure, errorCode: 'GIVING_STATEMENTS_NOT_SUPPORTED' };
    // Searches the caller's own statements alone, so another user's key ends as NOT_FOUND.
    const statement = statementsIn(membership, context).find(({ key }) => key === givingStatementKey);
    if (!statement) return { ...failure, errorCode: 'NOT_FOUND' };
    const token = randomUUID();
    const expiresAt = Date.now() + linkLife;
    // The route gets nothing but the token, so the owner has to be stored with it. The period is
    // enough to work the statement out again when the link is opened.
    graphql.statementLinks.set(token, {
      owner: context.identity.key,
      church,
      period: statement.period,
      expiresAt,
    });
    const viewUri = `${context.origin}/statements/${token}.pdf`;
    return { __typename: 'GivingStatementDownloadSuccess', viewUri };
  },
};
