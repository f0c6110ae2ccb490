import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { getIsCasting } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import { AudioPlayingStatus } from '@/platform/audio/types';
import { Audio } from './Audio';
import { getUiPlayer, updateAudioStatus } from './audioPlayer';

function toStatus(isPlaying: AudioPlayingStatus) {
  if (isPlaying === AudioPlayingStatus.LOADING) return MediaStatus.LOADING;
  return isPlaying ? MediaStatus.PLAYING : MediaStatus.PAUSED;
}

/** Sets the item's status to what the phone's player does. A receiver reports by itself. */
export function* syncAudioStatus(
  itemUuid: string,
  url?: string | null,
  propertyUuid?: string | null,
): SagaGenerator<void> {
  if (yield* select(getIsCasting)) return;
  const audioUrl = url || (yield* select(getUiPlayer))?.audioFileUrl;
  const status = toStatus(yield* call(Audio.isPlaying));
  yield* put(updateAudioStatus({ itemUuid, propertyUuid, status, url: audioUrl }));
}
