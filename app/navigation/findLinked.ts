// Finds a deep link's target in the church's content tree.

import { featureFlags } from '@/app/core/config/flags';
import { buildContentPath } from '@/app/navigation/contentPath';
import { decodeText } from '@/app/navigation/linkForms';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { ContainerChild } from '@/app/storage/content/rows';

interface Linked {
  containerId: string;
  /** The id of the item itself, or of its entry in a feed; empty for a link to the container. */
  itemId: string;
  campus: string;
}

/** The way from a tab's container down to it; empty when people of the campus can't reach it. */
export async function findLinked({ containerId, itemId, campus }: Linked): Promise<ContainerChild[]> {
  if (!itemId) return buildContentPath({ uuid: containerId, campus });
  const uuid = await findItem(itemId, containerId);
  return uuid ? buildContentPath({ uuid, campus, parent: containerId }) : [];
}

async function findItem(itemId: string, containerId: string): Promise<string | undefined> {
  const feedGuid = featureFlags.DEEP_LINK_TO_FEED() ? decodeText(itemId) : itemId;
  const items = readOrThrow(await new ItemDao().getItem(itemId, feedGuid));
  if (items.length < 2 || !featureFlags.DEEP_LINK_DUPLICATE_FEEDS()) return items[0]?.uuid;
  // The same entry of a feed, once for each container that it came into.
  const links = await Promise.all(items.map(({ uuid }) => new ContainerChildrenDao().getParent(uuid)));
  return links.flatMap(readOrThrow).find(({ parent }) => parent === containerId)?.child;
}
