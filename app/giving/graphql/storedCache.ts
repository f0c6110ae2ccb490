// The GraphQL client's cache between two starts: one row of the user database, the same for every church.
import { GraphqlCacheDao } from '@/app/storage/userData/GraphqlCacheDao';
import { serializePromise } from '@/lib/async/serializePromise';

/** The normalized records by their id. */
export interface StoredCache {
  ROOT_QUERY: Record<string, unknown>;
  [id: string]: Record<string, unknown>;
}

const rowKey = 'graphql-cache';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What can't be read counts as an empty cache: the server has it all. */
function parseCache(text: string | null | undefined): StoredCache {
  let stored: unknown;
  try {
    stored = JSON.parse(text ?? 'null');
  } catch (error) {
    console.warn('The stored GraphQL cache is no JSON', error);
  }
  const records = Object.entries(isRecord(stored) ? stored : {}).filter(([, record]) => isRecord(record));
  return { ROOT_QUERY: {}, ...Object.fromEntries(records) };
}

/** One access at a time: a client that has been replaced may still be writing. */
const inTurn = serializePromise((access: (dao: GraphqlCacheDao) => Promise<unknown>) =>
  access(new GraphqlCacheDao()),
);

/** The last user's answers are still stored, because the database has failed. Nobody may see them. */
let hasLastUser = false;

/** A failed statement has no result. */
async function store(dao: GraphqlCacheDao, text: string) {
  if (await dao.set(rowKey, text)) hasLastUser = false;
}

export async function readStoredCache(): Promise<StoredCache> {
  let text: string | null | undefined;
  await inTurn(async dao => {
    const rows = await dao.get(rowKey);
    text = hasLastUser ? undefined : rows?.[0]?.cache;
  });
  return parseCache(text);
}

/** `getText` is asked when it is the cache's turn, and may decline. */
export const writeStoredCache = (getText: () => string | undefined) =>
  inTurn(async dao => {
    const text = getText();
    if (text !== undefined) await store(dao, text);
  });

/** Leaves only what says nothing about a user. */
export const removeUserFromStoredCache = () =>
  inTurn(async dao => {
    hasLastUser = true;
    const rows = await dao.get(rowKey);
    const text = rows?.[0]?.cache;
    const isAboutChurch = ([field]: [string, unknown]) => field.startsWith('isGivingStatementsSupported(');
    const answers = Object.entries(parseCache(text).ROOT_QUERY).filter(isAboutChurch);
    const kept = JSON.stringify({
      ROOT_QUERY: { __typename: 'Query', ...Object.fromEntries(answers) },
    });
    if (rows?.length === 0 || kept === text) hasLastUser = false;
    else await store(dao, kept);
  });
