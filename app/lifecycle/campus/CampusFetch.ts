// Fetches the church's campuses and marks the selected one.

import { type ContainerFetchResult, type Paging, wholeList } from '@/app/lists/containerFetch';
import { CampusDao } from '@/app/storage/content/CampusDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { Campus } from '@/app/storage/content/rows';

export type SelectableCampus = Campus & { selected: boolean };

/** The campuses are the church's, whatever the container. Rejects when they can't be read. */
export async function CampusFetch(
  _containerUuid: string,
  _paging: Paging | null,
  { campus }: { campus?: string | null },
): Promise<ContainerFetchResult<SelectableCampus>> {
  const campuses = readOrThrow(await new CampusDao().getAll());
  return wholeList(campuses.map(row => ({ ...row, selected: row.uuid === campus })));
}
