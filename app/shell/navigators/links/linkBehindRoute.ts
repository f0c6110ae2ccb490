// Gets the URL of a route that only leads to a web page: a giving tab, or an external-link item.
import { getExternalWebsiteUrl } from '@/app/media/mediaLinks';
import { getGivingLinkUrl } from '@/app/media/properties';
import type { ShownContainer } from '@/app/navigation/tabs';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import type { ItemProperty } from '@/app/storage/content/rows';

export interface LinkBehind {
  link: string;
  /** The item that has the link. */
  uuid: string;
}

type Entry = Pick<ShownContainer, 'uuid' | 'template'>;

/** An item's row, also for a record that only names it. */
async function getItemWithTemplate(entry: Entry): Promise<Entry | null> {
  if (entry.template) return entry;
  const [item] = (await new ItemDao().getItem(entry.uuid)) ?? [];
  return item ?? null;
}

async function getSingleChildItem(containerUuid: string): Promise<Entry | null> {
  const first = Number.MIN_SAFE_INTEGER;
  const children = await new ContainerChildrenDao().getChildrenByPositionWithLimit(
    containerUuid,
    null,
    first,
    2,
  );
  const [only, other] = children ?? [];
  return only?.type === 'item' && !other ? only : null;
}

async function findLink(
  container: ShownContainer,
  linkOf: (properties: ItemProperty[]) => string | null | undefined,
): Promise<LinkBehind | null> {
  const item = await (container.type === 'item'
    ? getItemWithTemplate(container)
    : getSingleChildItem(container.uuid));
  if (item?.template !== 'detail-webview') return null;
  const link = linkOf((await new ItemPropertiesDao().getProperties(item.uuid)) ?? []);
  return link ? { link, uuid: item.uuid } : null;
}

export const getExternalLinkFromRoute = (container: ShownContainer) =>
  findLink(container, getExternalWebsiteUrl);

export const getGivingLinkFromRoute = async ({ params }: { params?: { container?: ShownContainer } }) =>
  params?.container ? findLink(params.container, getGivingLinkUrl) : null;
