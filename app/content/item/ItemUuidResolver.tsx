// Finds the item behind an entry of a list: the entry itself, or the only child of a container.
import { type ReactNode, useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import type { ContentTarget } from '@/app/navigation/tabs';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import type { ContentItem } from './contentItem';
import { getItem } from './itemsSlice';

interface Props {
  entity: ContentTarget;
  /** Not called before the item is loaded. */
  render(found: { item: ContentItem }): ReactNode;
}

export function ItemUuidResolver({ entity, render }: Props) {
  const dispatch = useAppDispatch();
  const [uuid, setUuid] = useState<string | null>(null);
  // An entry stays the same for as long as its screen is open.
  // biome-ignore lint/correctness/useExhaustiveDependencies: so one look is enough
  useEffect(() => {
    void resolveItemUuid(new ContainerChildrenDao(), entity).then(setUuid);
  }, []);

  const item = useAppSelector(state => (uuid ? getItem(state, uuid) : undefined));
  useEffect(() => {
    if (!uuid || item) return;
    // Its screen loads it too. The header is part of the tabs, which must not wait for luxon.
    void import('./itemActions').then(
      ({ fetchItemIfNeeded }) => dispatch(fetchItemIfNeeded(uuid)),
      error => console.warn('The item behind a header could not be loaded', error),
    );
  }, [dispatch, uuid, item]);

  return item?.fetched ? render({ item }) : null;
}

/** Null for what shows no single item. */
export async function resolveItemUuid(
  children: Pick<ContainerChildrenDao, 'getChildrenItems'>,
  { type, uuid, child_item_count, child_container_count }: ContentTarget,
): Promise<string | null> {
  if (!uuid) return null;
  if (type === 'item') return uuid;
  if (child_item_count !== 1 || child_container_count !== 0) return null;
  return (await children.getChildrenItems(uuid))?.[0]?.child ?? null;
}
