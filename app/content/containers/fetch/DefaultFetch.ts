// Fetches a container's children, page by page.

import type { ContainerFetchResult, Paging } from '@/app/lists/containerFetch';
import { hiddenTypes } from '@/app/navigation/navigation';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import { type MarkedChild, withMarks } from './marks';

export interface ChildrenOptions {
  campus?: string | null;
  shouldShowHMTModules?: boolean;
}

/** Rejects when the content can't be read. A part may be shorter than its limit, and even empty, with more behind it. */
export async function DefaultFetch(
  containerUuid: string,
  { limit, lastKey }: Paging,
  { campus, shouldShowHMTModules = false }: ChildrenOptions,
): Promise<ContainerFetchResult<MarkedChild>> {
  const dao = new ContainerChildrenDao();
  // One more than wanted: it tells whether there is another part, and where that starts.
  const children = readOrThrow(
    await dao.getChildrenByPositionWithLimit(containerUuid, campus, lastKey ?? 0, limit + 1),
  );
  const hidden = hiddenTypes(shouldShowHMTModules);
  const shown = children.slice(0, limit).filter(({ type }) => !hidden.includes(type));
  return { data: await withMarks(shown), lastPosition: children[limit]?.position ?? null };
}
