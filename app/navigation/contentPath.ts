// Builds the path from a root container to a given container or item.
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { ContainerChild, ContainerParent } from '@/app/storage/content/rows';

interface Target {
  uuid: string;
  campus?: string | null;
  /** Where the target has to be. Without it, any place will do. */
  parent?: string | null;
  /** If there are several ways, one through these containers is taken. */
  through?: string[];
  /** What is known to come after the target. */
  containers?: ContainerChild[];
}

/** From a tab's container down to the target; empty when people of the campus can't reach it. */
export async function buildContentPath({
  uuid,
  campus,
  parent,
  through = [],
  containers = [],
}: Target): Promise<ContainerChild[]> {
  if (!uuid) return containers;
  const dao = new ContainerChildrenDao();
  const links = readOrThrow(await dao.getParents(uuid, campus));
  const wanted = (ways: ContainerParent[][]) => {
    const passed = (way: ContainerParent[]) => way.filter(link => through.includes(link.uuid)).length;
    return ways.reduce((best, way) => (passed(way) > passed(best) ? way : best), ways[0] ?? []);
  };
  /** `below` is what has been walked so far, so that a cycle in the tree ends. */
  const wayTo = (node: string, below: ContainerParent[]): ContainerParent[] => {
    const entries = links.filter(
      link =>
        link.uuid === node &&
        !below.some(passed => passed.uuid === node) &&
        (below.length > 0 || !parent || link.parent === parent),
    );
    return entries.length > 0 ? wanted(entries.map(link => wayTo(link.parent, [link, ...below]))) : below;
  };
  const way = wayTo(uuid, []);
  const rows = await Promise.all(way.map(link => dao.getChild(link.parent, link.uuid, campus)));
  return [...rows.flatMap(readOrThrow), ...containers];
}
