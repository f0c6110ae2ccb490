// Completes the home cards from their items' properties and their events.

import { formatAddress } from '@/app/content/address';
import { attempt } from '@/app/core/errors/attempt';
import type { Thunk } from '@/app/core/store/state';
import { addCardDetails } from '@/app/media/cardMediaActions';
import { ItemType, MediaStatus, type VideoProperties, VideoType } from '@/app/media/kinds';
import { getEmbeddedVideoProperties, parseVideoProperty } from '@/app/media/mediaLinks';
import { dataOfFirst, isBookmarkable } from '@/app/media/properties';
import { EventDao } from '@/app/storage/content/EventDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { readRecord } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import { CardType } from './cards/cardProps';
import type { Card } from './cardsSlice';

const isEvent = (card: Card) => card.preferredCardType === CardType.EVENT;

/**
 * Never rejects: a card whose item or event can't be read stays as it is. All details arrive in one update, since each
 * render of Home passes the whole list.
 */
export const completeCards =
  (cards: Card[]): Thunk<Promise<void>> =>
  async dispatch => {
    if (!cards.length) return;
    const items = cards.filter(card => !isEvent(card)).map(({ uuid }) => uuid);
    const reading = attempt("Reading the home cards' items", () =>
      new ItemPropertiesDao().getPropertiesOfItems(items),
    );
    const details = await Promise.all(
      cards.map(async card => {
        const found = await attempt('Completing a home card', async () =>
          isEvent(card) ? readEvent(card) : describeItem(card, await reading),
        );
        return [card.uuid, found ?? {}] as const;
      }),
    );
    dispatch(addCardDetails(Object.fromEntries(details)));
  };

async function describeItem(card: Card, all?: ItemProperty[]): Promise<Partial<Card> | undefined> {
  if (!all) return undefined;
  const properties = all.filter(({ item }) => item === card.uuid);
  const videoProperty = await findVideo(card, properties);
  return {
    ...withoutMissing(describe(properties)),
    ...withoutMissing({ videoProperty, audioProperty: findAudio(card, properties) }),
    showBookmark: card.preferredCardType !== CardType.INTRO && isBookmarkable(properties),
  };
}

const withoutMissing = <Properties extends object>(properties: Properties) =>
  Object.fromEntries(
    Object.entries(properties).filter(([, value]) => value !== undefined),
  ) as Partial<Properties>;

function describe(properties: ItemProperty[]): Partial<Card> {
  const address = dataOfFirst(properties, ItemType.ADDRESS);
  const shared = dataOfFirst(properties, ItemType.SHARE)?.uuids;
  const keyMetrics = properties.findLast(({ type }) => type === ItemType.KEY_METRICS);
  return {
    eventLocation: address && formatAddress(address).trim(),
    sharingProperties: Array.isArray(shared) ? shared : undefined,
    keyMetrics: keyMetrics && readRecord(keyMetrics.bos),
  };
}

/** An address on the card itself comes before the item's. */
async function findVideo(card: Card, properties: ItemProperty[]): Promise<VideoProperties | undefined> {
  const data = card.videoUrl ? { url: card.videoUrl } : dataOfFirst(properties, ItemType.VIDEO);
  const { videoUrl, isEmbed, videoId } = parseVideoProperty(data ?? {});
  if (!videoUrl) return undefined;
  if (isEmbed) return getEmbeddedVideoProperties(videoUrl, videoId);
  return {
    videoUrl,
    isEmbed,
    status: MediaStatus.READY,
    videoType: VideoType.VIDEO,
    thumbnailUrl: null,
    videoId: null,
  };
}

function findAudio(card: Card, properties: ItemProperty[]): Card['audioProperty'] {
  if (card.audioUrl) return { url: card.audioUrl };
  const property = properties.find(({ type }) => type === ItemType.AUDIO);
  return property && { url: readRecord(property.bos).url as string, uuid: property.uuid };
}

async function readEvent({ uuid }: Card): Promise<Partial<Card> | undefined> {
  const [event] = await new EventDao().getEvent(uuid);
  if (!event) return undefined;
  const { all_day, start_time, end_time } = event;
  return {
    timeframe: {
      all_day: Boolean(all_day),
      start_time: start_time * 1000,
      end_time: end_time && end_time * 1000,
    },
  };
}
