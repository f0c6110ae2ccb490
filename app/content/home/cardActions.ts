// Thunks that complete a home card from its item's properties or its event.

import { formatAddress } from '@/app/content/address';
import type { Thunk } from '@/app/core/store/state';
import { updateCard } from '@/app/media/cardMediaActions';
import { ItemType, MediaStatus, type VideoProperties, VideoType } from '@/app/media/kinds';
import { getEmbeddedVideoProperties, parseVideoProperty } from '@/app/media/mediaLinks';
import { dataOfFirst, isBookmarkable } from '@/app/media/properties';
import { EventDao } from '@/app/storage/content/EventDao';
import { ItemPropertiesDao } from '@/app/storage/content/ItemPropertiesDao';
import { readRecord } from '@/app/storage/content/readJson';
import type { ItemProperty } from '@/app/storage/content/rows';
import type { Card } from './cardsSlice';

/** For all cards but those of events. One whose item can't be read stays as it is. */
export const updateCardItemProperties =
  (uuid: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const card = getState().dhs.cards[uuid];
    const properties = await new ItemPropertiesDao().getProperties(uuid);
    if (!card || !properties) return;
    const videoProperty = await findVideo(card, properties);
    dispatch(
      updateCard(uuid, {
        ...withoutMissing(describe(properties)),
        ...withoutMissing({ videoProperty, audioProperty: findAudio(card, properties) }),
        showBookmark: card.preferredCardType !== 'intro' && isBookmarkable(properties),
      }),
    );
  };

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

/** For the cards of events. Rejects when the event can't be read. */
export const updateCardEvent =
  (uuid: string): Thunk<Promise<void>> =>
  async dispatch => {
    const [event] = await new EventDao().getEvent(uuid);
    if (!event) return;
    const { all_day, start_time, end_time } = event;
    const timeframe = {
      all_day: Boolean(all_day),
      start_time: start_time * 1000,
      end_time: end_time && end_time * 1000,
    };
    dispatch(updateCard(uuid, { timeframe }));
  };
