// Assembles an item from the content database: its row, properties, parent and picture, and then its related items.

import { getCardSubtitles } from '@/app/content/home/cardSelectors';
import { featureFlags } from '@/app/core/config/flags';
import { attempt } from '@/app/core/errors/attempt';
import type { RootState } from '@/app/core/store/state';
import { getImageSource } from '@/app/lists/pictures';
import { getVideoThumbUrl } from '@/app/media/mediaLinks';
import { isItemAudio } from '@/app/media/properties';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { ContainerDao } from '@/app/storage/content/ContainerDao';
import { ItemDao } from '@/app/storage/content/ItemDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { readImages } from '@/app/storage/content/readImages';
import { readOrThrow } from '@/app/storage/content/readOrThrow';
import type { Container, ContainerChild, ItemProperty } from '@/app/storage/content/rows';
import { getActiveTenantPlaceholderImageUrl } from '@/app/tenant/tenant';
import type { LoadedItem, RelatedItem } from './contentItem';
import {
  getRelatedItemsType,
  getSortedFutureEvents,
  getStartTimeFromEventItem,
  RELATED_CONTENT_MAX_ITEMS,
  RELATED_CONTENT_MIN_ITEMS,
  RelatedContentTypes,
} from './related/relatedContent';

type Related = Required<Pick<LoadedItem, 'relatedItems'>> & Pick<LoadedItem, 'relatedContentType'>;

const noRelated: Related = { relatedItems: [] };

/** Rejects when the item, its properties or its parent are missing or can't be read. */
export async function readItem(uuid: string, state: RootState): Promise<LoadedItem> {
  const propertiesDao = new ItemPropertiesDao();
  const [row, actions, properties, parent] = await Promise.all([
    new ItemDao().getItem(uuid).then(rows => firstOf(rows, 'item')),
    propertiesDao.getActionBarProperties(uuid),
    propertiesDao.getProperties(uuid).then(readOrThrow),
    readParent(uuid),
  ]);
  return {
    ...row,
    ...(await describeMedia({ images: row.images, parentImages: parent.images }, properties, state)),
    actions,
    properties,
    parent,
    title: row.name,
    subtitle: row.subtitle || getCardSubtitle(state, uuid),
  };
}

/** Those of a long list can take longer than all the rest of the item. Never rejects. */
export const readRelatedItems = async (item: LoadedItem, state: RootState): Promise<Related> =>
  (await attempt('Reading the related items', () => readRelated(item, state))) ?? noRelated;

function firstOf<Row>(rows: Row[] | undefined, what: string): Row {
  const [row] = readOrThrow(rows);
  if (!row) throw new Error(`The church's content has no such ${what}`);
  return row;
}

async function readParent(uuid: string): Promise<Container> {
  const link = firstOf(await new ContainerChildrenDao().getParent(uuid), 'child');
  return firstOf(await new ContainerDao().getContainer(link.parent), 'container');
}

const getCardSubtitle = (state: RootState, uuid: string) => getCardSubtitles(state)[uuid] ?? null;

async function describeMedia(
  { images, parentImages }: Pick<ContainerChild, 'images' | 'parentImages'>,
  properties: ItemProperty[],
  state: RootState,
) {
  const isAudio = isItemAudio(properties);
  const videoThumbUrl = await getVideoThumbUrl(properties);
  const image = getImageSource({
    images: readImages(images),
    parentImages: readImages(parentImages),
    isAudio,
    videoThumbUrl,
    placeholderImageUrl: getActiveTenantPlaceholderImageUrl(state),
  });
  return { isAudio, videoThumbUrl, image };
}

/** In Unix seconds. An event's related items are the events that follow it. */
function getEventStart(item: LoadedItem): number | null {
  const isEvent =
    featureFlags.EVENTS_RELATED_ITEMS() && item.parent.type === 'events' && item.type === 'event';
  return (isEvent && Date.parse(getStartTimeFromEventItem(item) ?? '') / 1000) || null;
}

async function readRelated(item: LoadedItem, state: RootState): Promise<Related> {
  const { parent } = item;
  if (parent.related_content_on === 0) return noRelated;
  const rows = await new ContainerChildrenDao().getRelatedItems({
    parent: parent.uuid,
    // One more, since the item itself may be among them.
    limit: RELATED_CONTENT_MAX_ITEMS + 1,
    event_start_time: getEventStart(item),
  });
  if (!rows || rows.length < RELATED_CONTENT_MIN_ITEMS) return noRelated;
  const properties = await new ItemPropertiesDao().getPropertiesOfItems(rows.map(({ uuid }) => uuid));
  if (!properties) return noRelated;

  const all = await Promise.all(rows.map(row => getCompleteRelatedItem(row, properties, state)));
  const others = all.filter(({ uuid }) => uuid !== item.uuid);
  const relatedContentType = getRelatedItemsType(parent, all);
  switch (relatedContentType) {
    case RelatedContentTypes.AUDIO:
      return { relatedContentType, relatedItems: all };
    case RelatedContentTypes.EVENT:
      return { relatedContentType, relatedItems: getSortedFutureEvents(others) };
    default:
      return { relatedContentType, relatedItems: others };
  }
}

/** Picks the row's own properties from those of all related items, which are read in one statement. */
export async function getCompleteRelatedItem(
  row: ContainerChild,
  allProperties: ItemProperty[],
  state: RootState,
): Promise<RelatedItem> {
  const properties = allProperties.filter(({ item }) => item === row.uuid);
  const { image } = await describeMedia(row, properties, state);
  return { ...row, image, properties, subtitle: getCardSubtitle(state, row.uuid) };
}
