// Handles a press on an item's audio: starts it, or toggles it when it is already in the player.
import type { Action } from '@reduxjs/toolkit';
import { call, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import { getNetworkStatus, openDropDownAlert } from '@/app/core/store/global';
import { resetAllMedia } from '@/app/media/cardMediaActions';
import { getDownload } from '@/app/media/downloads/audioDownloads';
import { getLocalFileUrl } from '@/app/media/downloads/audioFiles';
import { MediaStatus } from '@/app/media/kinds';
import type { MediaContent } from '@/app/media/mediaContent';
import { silenceOthers } from '@/app/media/silenceOthers';
import { AudioPlayerErrorMessages } from '@/app/services/identity/authTexts';
import { mediaControls } from '@/platform/mediaControls';
import { abandonPlayback, audioControlPauseSaga, audioControlPlaySaga } from './audioControlSagas';
import {
  audioPlayerReInit,
  getAudioStatus,
  getRate,
  isActiveStatus,
  type playAudio,
  updateAudioStatus,
} from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';
import { getAudioPlaybackPosition } from './playbackPositions';
import { restorePosition } from './restorePosition';
import { sendAudioAction } from './sendAudioAction';
import { syncAudioStatus } from './syncAudioStatus';
import { waitForCastPlaying } from './waitForCastPlaying';

interface PlayRequest {
  itemUuid: string;
  propertyUuid?: string;
  url: string;
  source: string;
}

export function* audioPlayerPlaySaga(
  { getCardByUuid }: MediaContent,
  action: ReturnType<typeof playAudio>,
): SagaGenerator<void> {
  const { itemUuid = '', propertyUuid, source } = action.payload;
  const status = yield* select(getAudioStatus, itemUuid, propertyUuid, action.payload.url);
  if (status === MediaStatus.PAUSED) return yield* call(audioControlPlaySaga, action);
  if (status === MediaStatus.PLAYING) return yield* call(audioControlPauseSaga, action);

  yield* call(runThunk, silenceOthers('audio'));
  const url = action.payload.url || (yield* select(getCardByUuid, itemUuid))?.audioProperty?.url || '';
  yield* call(playFromUrl, { itemUuid, propertyUuid, url, source });
}

/** Every newer play request begins with `resetAllMedia`. */
export const endsPlayback = (action: Action) =>
  resetAllMedia.match(action) ||
  (audioPlayerReInit.match(action) && !action.payload.keepItemUuid) ||
  (updateAudioStatus.match(action) && !isActiveStatus(action.payload.status));

export function* playFromUrl(request: PlayRequest): SagaGenerator<void> {
  const localFileUrl = getLocalFileUrl(yield* select(getDownload, request.url));
  yield* put(resetAllMedia());
  // The new player would begin with the last one's title.
  mediaControls.resetNowPlaying();
  if (!localFileUrl && (yield* select(getNetworkStatus)) !== true) {
    yield* put(openDropDownAlert(AudioPlayerErrorMessages.NETWORK_ERROR));
    return yield* call(abandonPlayback);
  }
  // A start that outlived its playback would act on the next audio, or reopen the player.
  yield* race([take(endsPlayback), call(startPlayback, request, localFileUrl)]);
}

function* startPlayback(request: PlayRequest, localFileUrl?: string): SagaGenerator<void> {
  const { itemUuid, propertyUuid, url, source } = request;
  yield* put(updateAudioStatus({ itemUuid, propertyUuid, url, status: MediaStatus.LOADING }));
  yield* call(audioPlayerService.stop);
  yield* call(audioPlayerService.play, itemUuid, url, localFileUrl, propertyUuid);

  // Read first, since a receiver's report of playing overwrites the stored rate.
  const rate = yield* select(getRate);
  yield* call(waitForCastPlaying, itemUuid, propertyUuid);
  yield* call(audioPlayerService.setRate, rate);
  sendAudioAction({ Type: 'Play', UUID: itemUuid, URL: url, Source: source });
  yield* call(syncAudioStatus, itemUuid, url, propertyUuid);

  const position = yield* call(getAudioPlaybackPosition, url);
  if (position) yield* call(restorePosition, itemUuid, propertyUuid, position);
}
