// Finds an audio's title, subtitle and artwork for the players, the lock screen and the cast receiver.
import { call, type SagaGenerator, select, take } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import { getIsCasting } from '@/app/media/cast/googleCast';
import { getDownload } from '@/app/media/downloads/audioDownloads';
import type { MediaContent } from '@/app/media/mediaContent';
import { readImages } from '@/app/storage/content/readImages';
import { unescapeEntities } from '@/app/storage/content/unescapeEntities';
import { MessageDao } from '@/app/storage/userData/MessageDao';
import { cast } from '@/platform/cast';

export interface AudioInfo {
  title: string;
  subtitle: string;
  artwork: string | null;
}

type Text = string | null | undefined;

const toInfo = (title: Text, subtitle?: Text, artwork?: Text): AudioInfo => ({
  title: title ?? '',
  subtitle: subtitle ?? '',
  artwork: artwork || null,
});

export function* getAudioInfo(itemUuid: string, url?: string): SagaGenerator<AudioInfo> {
  const content = yield* call(getMediaContent);
  const card = yield* select(content.getCardByUuid, itemUuid);
  if (card) return toInfo(card.title, card.subtitle, card.imageUrl);

  const item = yield* loadItem(content, itemUuid);
  if (item?.fetched) return toInfo(item.name, item.subtitle, readImages(item.images)[0]?.sqr);

  const download = yield* select(getDownload, url);
  if (download) return toInfo(unescapeEntities(download.title));

  // The audio of a message comes with the uuid of the button that started it.
  const messageTitle = yield* call(() => new MessageDao().getTitleByAction(itemUuid));
  if (messageTitle) return toInfo(messageTitle);

  const media = (yield* select(getIsCasting)) ? yield* call(cast.getCurrentMedia) : null;
  return toInfo(media?.title, media?.subtitle, media?.imageUrl);
}

const getMediaContent = () => runThunk(async (_dispatch, _getState, { mediaContent }) => mediaContent);

function* loadItem({ getItem, fetchItemIfNeeded }: MediaContent, uuid: string) {
  try {
    if (!(yield* select(getItem, uuid))?.fetched) yield* call(runThunk, fetchItemIfNeeded(uuid));
  } catch (error) {
    // The loader's chunk may be out of reach offline, where a download still has its title.
    console.warn("The audio's item couldn't be loaded", error);
  }
  // A load that somebody else started isn't awaited by the thunk.
  while ((yield* select(getItem, uuid))?.isFetching) yield* take('*');
  return yield* select(getItem, uuid);
}
