// Reads the app as a screen reader does. Playwright's own snapshots ignore `aria-owns`.
import type { Page } from 'playwright-core';

export interface ReadNode {
  role: string;
  name: string;
  description: string;
  /** Such as `focused` and `invalid`. */
  properties: Record<string, unknown>;
}

/** What a screen reader finds in the app, in its order. */
export async function readAloud(page: Page): Promise<ReadNode[]> {
  const session = await page.context().newCDPSession(page);
  const { frameTree } = await session.send('Page.getFrameTree');
  const { nodes } = await session.send('Accessibility.getFullAXTree', {
    frameId: frameTree.childFrames![0]!.frame.id,
  });
  await session.detach();
  const byId = new Map(nodes.map(node => [node.nodeId, node]));
  const read = (node: (typeof nodes)[number]): ReadNode[] => [
    ...(node.ignored
      ? []
      : [
          {
            role: node.role?.value,
            name: node.name?.value ?? '',
            description: node.description?.value ?? '',
            properties: Object.fromEntries(
              node.properties?.map(({ name, value }) => [name, value.value]) ?? [],
            ),
          },
        ]),
    ...(node.childIds ?? []).flatMap(id => {
      const child = byId.get(id);
      return child ? read(child) : [];
    }),
  ];
  return read(nodes[0]!);
}
