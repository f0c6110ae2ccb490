// Fetches the search results within a container and its descendants.

import { type ContainerFetchResult, onceEach, type Paging, wholeList } from '@/app/lists/containerFetch';
import type { SearchItem } from '@/app/storage/content/rows';
import { SearchItemsDao } from '@/app/storage/content/SearchItemsDao';

export interface SearchOptions {
  campus?: string | null;
  searchData: string;
  /** Also in what the entries say. */
  bosSearch?: boolean;
}

/** Gives nothing when the content can't be read. */
export async function SearchFetch(
  containerUuid: string,
  _paging: Paging | null,
  { campus, searchData, bosSearch }: SearchOptions,
): Promise<ContainerFetchResult<SearchItem> | undefined> {
  const found = await new SearchItemsDao().search(containerUuid, campus, searchData, bosSearch);
  return found && wholeList(onceEach(found));
}
