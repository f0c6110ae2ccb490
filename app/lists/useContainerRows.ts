/*
 * Connects a rows loader to a component, which renders again on each change of its state and
 * starts the first page after mounting.
 */
import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createRowsLoader, type FetchPage } from './rowsLoader';

/** Loads rows with `fetchPage`. A different `fetchPage` resets them immediately. */
export function useContainerRows<Row extends { uuid: string }>(
  fetchPage: FetchPage<Row>,
  { page, first }: { page?: number; first?: number } = {},
) {
  // Callers must keep `fetchPage` the same between renders, or each render would start over with
  // an empty loader.
  const loader = useMemo(() => createRowsLoader(fetchPage, { page, first }), [fetchPage, page, first]);
  const loaded = useSyncExternalStore(loader.subscribe, loader.getState);
  useEffect(() => {
    loader.load();
  }, [loader]);
  return { ...loaded, load: loader.load };
}
