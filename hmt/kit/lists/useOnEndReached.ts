import { ApiStatus } from '@/hmt/core/entities/status';
import type { ListMeta } from './listMeta';

/** Without a page it loads the first one. */
export type GetData = (page?: number) => unknown;

/** Loads the next page, unless something else is loading, the last request failed, or there is none. */
export function useOnEndReached(
  { status, paging }: Pick<ListMeta, 'status' | 'paging'>,
  getData?: GetData,
): (() => void) | undefined {
  if (!getData) return undefined;
  return () => {
    if (status === ApiStatus.Success && paging.nextPage) getData(paging.nextPage);
  };
}
