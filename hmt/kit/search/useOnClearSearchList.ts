import { useEffect, useRef } from 'react';
import { defaultModuleState } from '@/hmt/core/entities/status';
import type { KeyParams, ModuleEndpoint } from '@/hmt/core/entities/types';
import { useModuleDispatch } from '@/hmt/core/store/context';

const { items, paging, status } = defaultModuleState;

/** A search's list before the first search. */
export const emptySearchList = { items, paging, status };

/** Empties a search's list when the user deletes the term down to `threshold` characters. */
export function useOnClearSearchList<Params>(
  term: string,
  { actions }: ModuleEndpoint<Params>,
  params?: KeyParams<Params>,
  threshold = 1,
): void {
  const dispatch = useModuleDispatch();
  const lastLength = useRef(term.length);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new term can be shorter.
  useEffect(() => {
    if (term.length < lastLength.current && term.length <= threshold) {
      dispatch(actions.setProperties(emptySearchList, params));
    }
    lastLength.current = term.length;
  }, [term]);
}
