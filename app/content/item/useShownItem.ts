// Loads the item that an item screen shows, and loads it again when the church's content changes.
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import type { ContentItem } from './contentItem';
import { fetchItemIfNeeded, retryItem } from './itemActions';
import { getItem } from './itemsSlice';

const notLoaded: ContentItem = {};
const notFound: ContentItem = { isFetchFailed: true };

/** With `isContainer`, `uuid` names a container that holds nothing but the item. */
export function useShownItem(uuid: string, isContainer: boolean) {
  const dispatch = useAppDispatch();
  // Null when the container's child can't be found.
  const [child, setChild] = useState<string | null>();
  const shownUuid = isContainer ? child : uuid;
  const record = useAppSelector(state => (shownUuid ? getItem(state, shownUuid) : undefined));

  async function load(fetchItem: typeof retryItem) {
    const found = isContainer ? await findOnlyChild(uuid) : uuid;
    if (found) void dispatch(fetchItem(found));
    if (isContainer) setChild(found);
  }

  const loadIfNeeded = useEffectEvent(() => load(fetchItemIfNeeded));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another uuid needs a load of its own
  useEffect(() => {
    if (!record) void loadIfNeeded();
  }, [record, uuid]);

  // New content empties the slice. The page stays meanwhile, with its scroll position and a note being typed. Without
  // the related items it would be shorter for a moment, and jump.
  const isComplete = Boolean(record?.relatedItems);
  const [lastComplete, setLastComplete] = useState<ContentItem>();
  if (isComplete && record !== lastComplete) setLastComplete(record);
  const isReloading = !isComplete && !record?.isFetchFailed && lastComplete?.uuid === shownUuid;
  const item = (isReloading ? lastComplete : record) ?? notLoaded;

  return { item: shownUuid === null ? notFound : item, tryAgain: () => void load(retryItem) };
}

async function findOnlyChild(container: string): Promise<string | null> {
  const children = await new ContainerChildrenDao().getChildrenItems(container);
  return children?.[0]?.child ?? null;
}
