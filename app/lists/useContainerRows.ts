import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createRowsLoader, type FetchPage } from './rowsLoader';

/** The rows that `fetchPage` finds. Another `fetchPage` starts anew, at once. */
export function useContainerRows<Row extends { uuid: string }>(
  fetchPage: FetchPage<Row>,
  { page, first }: { page?: number; first?: number } = {},
) {
  const loader = useMemo(() => createRowsLoader(fetchPage, { page, first }), [fetchPage, page, first]);
  const loaded = useSyncExternalStore(loader.subscribe, loader.getState);
  useEffect(() => {
    loader.load();
  }, [loader]);
  return { ...loaded, load: loader.load };
}
