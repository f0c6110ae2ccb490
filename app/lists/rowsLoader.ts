// Paging loader for one list's rows. A list with a new source gets a new loader, and the old one's pending
// results are discarded.
import type { ContainerFetchResult, Paging } from './containerFetch';

interface Lengths {
  /** In rows. */
  page?: number;
  /** The first page's length, if a list is to be as long as it was. */
  first?: number;
}

interface Row {
  uuid: string;
}

export interface LoadedRows<Loaded extends Row> {
  rows: Loaded[];
  isLoading: boolean;
  /** The page after these rows could not be read. */
  hasFailed: boolean;
}

/** Gives nothing, or rejects, when the page can't be read. */
export type FetchPage<Loaded extends Row> = (
  page: Paging,
) => Promise<ContainerFetchResult<Loaded> | undefined>;

export const usualPageLength = 100;

export function createRowsLoader<Loaded extends Row>(
  fetchPage: FetchPage<Loaded>,
  { page: pageLength = usualPageLength, first = 0 }: Lengths = {},
) {
  const listeners = new Set<() => void>();
  const shown = new Set<string>();
  let state: LoadedRows<Loaded> = { rows: [], isLoading: true, hasFailed: false };
  let next: Paging | null = { limit: Math.max(first, pageLength), lastKey: 0 };
  let isBusy = false;

  function change(part: Partial<LoadedRows<Loaded>>) {
    state = { ...state, ...part };
    for (const listener of listeners) listener();
  }

  async function readPage(page: Paging): Promise<Loaded[]> {
    const result = await fetchPage(page);
    if (!result) throw new Error('There is no answer');
    const { data, lastPosition } = result;
    // More entries than a page holds can have one position: then only a longer page gets past them.
    const isStuck = lastPosition === page.lastKey;
    next =
      lastPosition === null ? null : { limit: isStuck ? page.limit * 2 : pageLength, lastKey: lastPosition };
    // Those at a page's edge come twice when they share a position.
    const fresh = data.filter(({ uuid }) => !shown.has(uuid));
    for (const { uuid } of fresh) shown.add(uuid);
    return fresh;
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    /** Does nothing while a page is on its way, or when all rows are there. */
    async load(): Promise<void> {
      if (isBusy || !next) return;
      isBusy = true;
      change({ isLoading: true, hasFailed: false });
      try {
        let fresh: Loaded[] = [];
        // A page can hold nothing but what is hidden or shown already.
        while (next && fresh.length === 0) fresh = await readPage(next);
        change({ rows: [...state.rows, ...fresh], isLoading: false });
      } catch (error) {
        console.warn("A list can't be read", error);
        change({ isLoading: false, hasFailed: true });
      }
      isBusy = false;
    },
  };
}
