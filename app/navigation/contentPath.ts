// The way through a church's content to one of its containers or items.
import { ContainerChildrenDao } from '../storage/content/ContainerChildrenDao';
import { readOrThrow } from '../storage/content/readOrThrow';
import type { ContainerChild } from '../storage/content/rows';

interface Target {
  uuid: string;
  campus?: string | null;
  /** Where the target has to be. Without it, any place will do. */
  parent?: string | null;
  /** What is known to come after the target. */
  containers?: ContainerChild[];
}

/** From a tab's container down to the target; empty when people of the campus can't reach it. */
export async function buildContentPath({
  uuid,
  campus,
  parent,
  containers = [],
}: Target): Promise<ContainerChild[]> {
  if (!uuid) return containers;
  const dao = new ContainerChildrenDao();
  const links = readOrThrow(await dao.getParents(uuid, campus));
  const way: typeof links = [];
  let next = links.find(link => link.uuid === uuid && (!parent || link.parent === parent));
  while (next && !way.includes(next)) {
    way.unshift(next);
    const above = next.parent;
    next = links.find(link => link.uuid === above);
  }
  const rows = await Promise.all(way.map(link => dao.getChild(link.parent, link.uuid, campus)));
  return [...rows.flatMap(readOrThrow), ...containers];
}
