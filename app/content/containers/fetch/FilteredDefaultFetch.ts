// Fetches a filtered list: the selected containers' entries, interleaved with the list's own items.

import { type ContainerFetchResult, onceEach, type Paging } from '@/app/lists/containerFetch';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { ContainerChild } from '@/app/storage/content/rows';
import { type MarkedChild, withMarks } from './marks';

interface Options {
  campus?: string | null;
  /** The containers to show; without any, all are shown. */
  filteredContainerUUIDs?: string[];
}

/** All at once. Gives nothing when the content can't be read. */
export async function FilteredDefaultFetch(
  containerUuid: string,
  _paging: Paging | null,
  { campus, filteredContainerUUIDs = [] }: Options,
): Promise<ContainerFetchResult<MarkedChild> | undefined> {
  try {
    const children = await readChildren(containerUuid, campus);
    const containers = children.filter(({ type }) => type !== 'item');
    // Content may have lost what was chosen; then that choice is none.
    const chosen = containers.filter(({ uuid }) => filteredContainerUUIDs.includes(uuid));
    const shown = chosen.length > 0 ? chosen : containers;
    const lists = await Promise.all(shown.map(({ uuid }) => readChildren(uuid)));
    const items = children.filter(({ type }) => type === 'item');
    return {
      data: await withMarks(onceEach(inTurns([items, ...lists]))),
      replace: true,
      lastPosition: null,
      section: 'filter',
    };
  } catch (error) {
    console.warn("The filtered list can't be read", error);
    return undefined;
  }
}

const withoutLimit = -1;

async function readChildren(uuid: string, campus?: string | null): Promise<ContainerChild[]> {
  const dao = new ContainerChildrenDao();
  return readOrThrow(await dao.getChildrenByPositionWithLimit(uuid, campus, 0, withoutLimit));
}

/** The first of each list, then the second of each, and so on. */
function inTurns<Row>(lists: Row[][]): Row[] {
  const turns = Math.max(...lists.map(({ length }) => length));
  return Array.from({ length: turns }, (_, turn) => lists.flatMap(list => list[turn] ?? [])).flat();
}
