// Searches a list endpoint by name while the user types.
import { useEffect, useMemo, useRef } from 'react';
import { ApiStatus, type ModuleMeta } from '@/hmt/core/entities/status';
import type { KeyParams, ModuleEndpoint } from '@/hmt/core/entities/types';
import { useModuleDispatch, useModuleSelector } from '@/hmt/core/store/context';
import { useDebouncedCallback } from '@/lib/hooks/useDebouncedCallback';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { useSyncedState } from '@/lib/hooks/useSyncedState';
import { runSearch } from './runSearch';
import { emptySearchList, useOnClearSearchList } from './useOnClearSearchList';

const MIN_LENGTH = 2;

interface NameSearch {
  term: string;
  setTerm: (term: string) => void;
  /** These two are for the list with the results. */
  meta: ModuleMeta;
  getData: (page?: number) => void;
}

/** Searches from two characters on. `givenTerm` is for a search field that isn't the caller's own. */
export function useNameSearch<Params extends { name?: string }>(
  endpoint: ModuleEndpoint<Params>,
  params: Omit<Params, 'name'>,
  givenTerm = '',
): NameSearch {
  const dispatch = useModuleDispatch();
  const [term, setTerm] = useSyncedState(givenTerm);
  const isSearching = term.length >= MIN_LENGTH;
  const keyParams = params as KeyParams<Params>;
  const meta = useModuleSelector(endpoint.metaSelector(keyParams));

  /** The term that the results belong to, and so their further pages. */
  const shownTerm = useRef('');
  const getData = useStableCallback((page?: number) => {
    if (!page || page === 1) shownTerm.current = term;
    if (shownTerm.current.length < MIN_LENGTH) return;
    void dispatch(runSearch, endpoint, { ...params, name: shownTerm.current } as Params, page);
  });
  const searchSoon = useDebouncedCallback(() => getData());
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new term starts a search.
  useEffect(() => {
    if (isSearching) searchSoon();
  }, [term]);

  useOnClearSearchList(term, endpoint, keyParams);
  // The list belongs to the endpoint, and may hold what was searched for on an earlier visit.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once.
  useEffect(() => {
    dispatch(endpoint.actions.setProperties(emptySearchList, keyParams));
  }, []);

  const shownMeta = useMemo(() => {
    const isAboutToSearch = isSearching && meta.status === ApiStatus.NotStarted;
    return isAboutToSearch ? { ...meta, status: ApiStatus.Loading } : meta;
  }, [isSearching, meta]);
  return { term, setTerm, meta: shownMeta, getData };
}
