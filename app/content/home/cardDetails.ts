// Completes the home cards by their items' properties and their events.

import { formatAddress } from '@/app/content/address';
import type { Thunk } from '@/app/core/store/state';
import { ItemType, MediaStatus, type VideoProperties, VideoType } from '@/app/media/kinds';
import {
  getVideoPropertiesWithoutThumbnail,
  getVimeoThumbnail,
  parseVideoProperty,
} from '@/app/media/mediaLinks';
import { dataOfFirst, isBookmarkable } from '@/app/media/properties';
import type { ContentCard, DetailedCard } from '@/app/storage/content/CardsDao';
import type { Media } from '@/app/storage/content/ItemPropertiesDao';
import { readRecord } from '@/app/storage/content/readJson';
import type { EventTimes } from '@/app/storage/content/rows';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { getCardByUuid } from './cardSelectors';
import { CardType } from './cards/cardProps';
import { addCardDetails, type Card } from './cardsSlice';

/**
 * Before the card's first render, since most details change its height. A card whose details can't be understood stays
 * as it is.
 */
export function completeCard({ properties, event, ...card }: DetailedCard): Card {
  try {
    const isEvent = card.preferredCardType === CardType.EVENT;
    return { ...card, ...(isEvent ? describeEvent(event) : describeItem(card, properties)) };
  } catch (error) {
    sendManualRaygun(new ChainedError(error, 'Completing a home card has failed'));
    return card;
  }
}

/** Later than all else, since Vimeo may have to be asked for them. */
export const addVimeoThumbnails =
  (cards: Card[]): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (const { uuid, videoProperty } of cards) {
      if (videoProperty?.videoType !== VideoType.VIMEO) continue;
      const { videoUrl = '', videoId = null } = videoProperty;
      const thumbnailUrl = await getVimeoThumbnail(videoUrl, videoId);
      const current = getCardByUuid(getState(), uuid)?.videoProperty;
      if (current?.videoUrl !== videoUrl) continue;
      dispatch(addCardDetails({ [uuid]: { videoProperty: { ...current, thumbnailUrl } } }));
    }
  };

function describeItem(card: ContentCard, properties: Media[]): Partial<Card> {
  const address = dataOfFirst(properties, ItemType.ADDRESS);
  const shared = dataOfFirst(properties, ItemType.SHARE)?.uuids;
  const keyMetrics = properties.findLast(({ type }) => type === ItemType.KEY_METRICS);
  return {
    eventLocation: address && formatAddress(address).trim(),
    sharingProperties: Array.isArray(shared) ? shared : undefined,
    keyMetrics: keyMetrics && readRecord(keyMetrics.bos),
    videoProperty: findVideo(card, properties),
    audioProperty: findAudio(card, properties),
    showBookmark: card.preferredCardType !== CardType.INTRO && isBookmarkable(properties),
  };
}

/** An address on the card itself comes before the item's. */
function findVideo(card: ContentCard, properties: Media[]): VideoProperties | undefined {
  const data = card.videoUrl ? { url: card.videoUrl } : dataOfFirst(properties, ItemType.VIDEO);
  const { videoUrl, isEmbed, videoId } = parseVideoProperty(data ?? {});
  if (!videoUrl) return undefined;
  if (isEmbed) return getVideoPropertiesWithoutThumbnail(videoUrl, videoId);
  return {
    videoUrl,
    isEmbed,
    status: MediaStatus.READY,
    videoType: VideoType.VIDEO,
    thumbnailUrl: null,
    videoId: null,
  };
}

function findAudio(card: ContentCard, properties: Media[]): Card['audioProperty'] {
  if (card.audioUrl) return { url: card.audioUrl };
  const property = properties.find(({ type }) => type === ItemType.AUDIO);
  return property && { url: readRecord(property.bos).url as string, uuid: property.uuid };
}

const describeEvent = (event?: EventTimes): Partial<Card> => ({
  timeframe: event && {
    all_day: Boolean(event.all_day),
    start_time: event.start_time * 1000,
    end_time: event.end_time && event.end_time * 1000,
  },
});
