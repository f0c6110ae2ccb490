// Builds the GraphQL client of one church, with the answers that are stored on the phone.
import {
  ApolloClient,
  type ApolloLink,
  InMemoryCache,
  type NormalizedCacheObject,
  type ObservableQuery,
  type OperationVariables,
} from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { BehaviorSubject, ReplaySubject } from 'rxjs';
import { Analytics } from '@/app/core/analytics/analytics';
import { featureFlags } from '@/app/core/config/flags';
import {
  GetBookmarkDocument,
  GetBookmarksForApplicationDocument,
} from '@/app/giving/bookmarks/bookmarkDocuments';
import { type BookmarkInputs, createBookmarkId } from '@/app/giving/bookmarks/bookmarkInputs';
import {
  bookmarksContext,
  findBookmark,
  getAddBookmarkMutationOptions,
  getRemoveBookmarkMutationOptions,
  getTrackedMutationUpdate,
} from '@/app/giving/bookmarks/bookmarkMutations';
import { latestOnly } from '@/lib/async/latestOnly';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { runtime } from '@/platform/runtime';
import { GetIsGivingStatementsSupportedDocument } from './givingDocuments';
import { handleGraphqlError } from './handleGraphqlError';
import { createRequestChain, type Outbox } from './requestChain';
import { readStoredCache, type StoredCache, writeStoredCache } from './storedCache';
import type { TrackedMutation } from './trackedMutations';

interface BookmarkedItem {
  applicationUuid: string;
  itemUuid: string;
  itemFeedGuid?: string | null;
}

interface Watched<Value> {
  read(): Value;
  subscribe(listener: () => void): () => void;
}

/** Tells when its records may have changed. */
export class ObservedCache extends InMemoryCache {
  onChange?: () => void;

  constructor() {
    super({
      possibleTypes: { DeletableEntity: ['Bookmark'] },
      typePolicies: {
        // Without an id they are replaced, not merged, and two queries that read different fields would refetch each
        // other for ever.
        Individual: { merge: true },
        CursorPagedOutputOfGivingStatementResult: { merge: true },
        Query: { fields: { getAllBookmarksForAppIdentity: { merge: false } } },
      },
    });
  }

  protected override broadcastWatches(options?: Parameters<InMemoryCache['broadcastWatches']>[0]): void {
    super.broadcastWatches(options);
    this.onChange?.();
  }
}

interface ClientOptions {
  applicationUuid: string;
  cache: ObservedCache;
  link: ApolloLink;
  online?: BehaviorSubject<boolean>;
  ended?: ReplaySubject<void>;
  outbox?: Outbox;
}

export class Client extends ApolloClient {
  readonly #online;
  readonly #ended;
  readonly #outbox;
  readonly #beginBookmarksQuery = latestOnly();

  constructor({ applicationUuid, cache, link, online, ended, outbox }: ClientOptions) {
    super({
      cache,
      link,
      localState: new LocalState({ resolvers: createBookmarkResolvers(applicationUuid) }),
      devtools: { enabled: false },
    });
    this.#online = online;
    this.#ended = ended;
    this.#outbox = outbox;
  }

  /** Offline, operations are held back, and leave in their order once the network is there. */
  setOnline(online: boolean | undefined): void {
    this.#online?.next(Boolean(online));
  }

  /** Drops all that it still holds or awaits: whoever waits for that is never answered. */
  end(): void {
    this.#ended?.next();
  }

  /** Rejects when the server refuses it. Without an answer, it is repeated until there is one. */
  async addBookmark(applicationUuid: string, inputs: BookmarkInputs): Promise<void> {
    const options = getAddBookmarkMutationOptions(applicationUuid, inputs);
    const attributes = { UUID: options.variables.bookmark.id, State: inputs.target.itemUuid };
    Analytics.saveEvent({ event: 'BookmarkAdd', attributes });
    await this.#change('AddBookmark', options);
  }

  async removeBookmark({ id, itemUuid }: { id: string; itemUuid: string }): Promise<void> {
    Analytics.saveEvent({ event: 'BookmarkRemove', attributes: { UUID: id, State: itemUuid } });
    await this.#change('RemoveBookmark', getRemoveBookmarkMutationOptions(id));
  }

  /** Sends the changes again, in their order, that an earlier client hasn't brought to an answer. */
  replay(mutations: TrackedMutation[]): void {
    for (const { id, name, queryJSON, variablesJSON, contextJSON } of mutations) {
      let options: ApolloClient.MutateOptions;
      try {
        const { optimisticResponse, ...context } = JSON.parse(contextJSON);
        options = {
          mutation: JSON.parse(queryJSON),
          variables: JSON.parse(variablesJSON),
          optimisticResponse,
          context: { ...context, replaces: id },
        };
      } catch (error) {
        this.#outbox?.onTrackedMutationRemove(id);
        sendManualRaygun(new ChainedError(error, 'A stored change can’t be read'));
        continue;
      }
      // Whoever made the change has long left it, and the server's refusal is reported already.
      this.#change(name, options).catch(() => this.#outbox?.onTrackedMutationRemove(id));
    }
  }

  async #change(name: string, options: ApolloClient.MutateOptions) {
    const update = getTrackedMutationUpdate(name);
    await this.mutate({
      ...options,
      update: (cache, result, request) => {
        update?.(cache, result, request);
        void this.refetchUnlessFlagged();
      },
    });
  }

  /** Is repeated until there is an answer, or a later one has begun. */
  async queryBookmarks(applicationUuid: string): Promise<void> {
    await this.query({
      query: GetBookmarksForApplicationDocument,
      variables: { applicationUuid },
      fetchPolicy: 'network-only',
      context: { ...bookmarksContext, isLatest: this.#beginBookmarksQuery() },
    });
    await this.refetchUnlessFlagged();
  }

  /** The flag keeps a change from fetching every shown query again. */
  async refetchUnlessFlagged(): Promise<void> {
    if (!featureFlags.GQL_OVER_FETCHING()) await this.refetchObservableQueries(true);
  }

  watchIsBookmarked({ applicationUuid, itemUuid, itemFeedGuid }: BookmarkedItem): Watched<boolean> {
    if (!featureFlags.GQL_OVER_FETCHING()) {
      const variables = { itemUuid, itemFeedGuid };
      const query = this.watchQuery({ query: GetBookmarkDocument, variables, fetchPolicy: 'no-cache' });
      return watch(query, data => Boolean(data?.getBookmark));
    }
    const id = createBookmarkId(applicationUuid, itemUuid, itemFeedGuid);
    const query = this.watchQuery({
      query: GetBookmarksForApplicationDocument,
      variables: { applicationUuid },
      fetchPolicy: 'cache-only',
    });
    return watch(query, data => Boolean(data?.getAllBookmarksForAppIdentity?.some(it => it?.id === id)));
  }

  async queryIsGivingStatementsSupported(organizationKey: string): Promise<void> {
    const query = GetIsGivingStatementsSupportedDocument;
    await this.query({ query, variables: { organizationKey }, fetchPolicy: 'network-only' });
  }

  /** The last answer; false until there is one. */
  readIsGivingStatementsSupported(organizationKey: string): boolean {
    const query = GetIsGivingStatementsSupportedDocument;
    return this.readQuery({ query, variables: { organizationKey } })?.isGivingStatementsSupported ?? false;
  }
}

const watch = <Data, Variables extends OperationVariables, Value>(
  query: ObservableQuery<Data, Variables>,
  select: (data: ObservableQuery.Result<Data>['data']) => Value,
): Watched<Value> => ({
  read: () => select(query.getCurrentResult().data),
  subscribe(listener) {
    const subscription = query.subscribe(listener);
    return () => subscription.unsubscribe();
  },
});

/** Answers GetBookmark, which the server doesn't know. */
const createBookmarkResolvers = (applicationUuid: string): LocalState.Resolvers => ({
  Query: {
    async getBookmark(_, { itemUuid, itemFeedGuid }, { client }) {
      try {
        const { data } = await client.query({
          query: GetBookmarksForApplicationDocument,
          variables: { applicationUuid },
          context: bookmarksContext,
        });
        const id = createBookmarkId(applicationUuid, itemUuid as string, itemFeedGuid as string | null);
        return findBookmark(data?.getAllBookmarksForAppIdentity ?? [], id);
      } catch (error) {
        console.warn('Could not query bookmarks for application', applicationUuid, error);
        return null;
      }
    },
  },
});

/** A church without a stored list has an empty one, so that its buttons needn't wait for the server. */
function withBookmarkList(stored: StoredCache, applicationUuid: string): StoredCache {
  const field = `getAllBookmarksForAppIdentity(${JSON.stringify({ applicationUuid })})`;
  if (Array.isArray(stored.ROOT_QUERY[field])) return stored;
  return { ...stored, ROOT_QUERY: { ...stored.ROOT_QUERY, [field]: [] } };
}

/** Stores the cache after each change, one write at a time, and never while the user waits for the app. */
function saveChanges(cache: ObservedCache, hasEnded: () => boolean) {
  let saved = '';
  let isWaiting = false;
  cache.onChange = () => {
    if (isWaiting) return;
    isWaiting = true;
    void runtime.afterInteractions().then(() =>
      writeStoredCache(() => {
        isWaiting = false;
        const text = JSON.stringify(cache.extract());
        if (hasEnded() || text === saved) return undefined;
        saved = text;
        return text;
      }),
    );
  };
}

interface BuildOptions extends Outbox {
  applicationUuid: string;
  getAccessToken(): Promise<string>;
  onAccessTokenRefused(): void;
}

export async function createGraphqlClient({ applicationUuid, ...options }: BuildOptions): Promise<Client> {
  const cache = new ObservedCache();
  cache.restore(withBookmarkList(await readStoredCache(), applicationUuid) as NormalizedCacheObject);
  const online = new BehaviorSubject(true);
  const ended = new ReplaySubject<void>(1);
  let hasEnded = false;
  ended.subscribe(() => {
    hasEnded = true;
  });
  saveChanges(cache, () => hasEnded);
  return new Client({
    applicationUuid,
    cache,
    link: createRequestChain({ ...options, online, ended, handleError: handleGraphqlError }),
    online,
    ended,
    outbox: options,
  });
}
