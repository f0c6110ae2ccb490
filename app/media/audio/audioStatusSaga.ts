// Follows every change of an audio's status: the position watch, the players' record and the lock screen.
import { shallowEqual } from 'react-redux';
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import { getIsCasting } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import { silenceOthers } from '@/app/media/silenceOthers';
import { navigationService } from '@/app/navigation/navigationService';
import { mediaControls } from '@/platform/mediaControls';
import {
  audioControlWatchPlaybackPositionEnd,
  audioControlWatchPlaybackPositionStart,
  getAudioStatus,
  getUiPlayer,
  isActiveStatus,
  setUiPlayer,
  type UiPlayer,
  type updateAudioStatus,
} from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';
import type { AudioInfo } from './getAudioInfo';
import { clearNowPlaying, updateNowPlaying } from './lockScreen';
import { clearAudioPlaybackPosition } from './playbackPositions';

export function* audioStatusSaga({ payload }: ReturnType<typeof updateAudioStatus>): SagaGenerator<void> {
  const { itemUuid, propertyUuid, status, url, endReached } = payload;
  if (!isActiveStatus(status)) {
    yield* put(audioControlWatchPlaybackPositionEnd());
    yield* put(setUiPlayer(null));
    yield* clearNowPlaying();
    if (endReached && url) yield* call(clearAudioPlaybackPosition, url);
    return;
  }

  if (status === MediaStatus.PLAYING) {
    // On phones, the lock screen's controls play on without asking the app.
    if (!(yield* select(getIsCasting))) yield* call(runThunk, silenceOthers('audio'));
    mediaControls.enableBackgroundMode(true);
    yield* put(audioControlWatchPlaybackPositionStart());
  }
  if (status === MediaStatus.PAUSED) yield* put(audioControlWatchPlaybackPositionEnd());

  const duration = status === MediaStatus.LOADING ? undefined : yield* call(audioPlayerService.getDuration);
  const info = yield* call(audioPlayerService.getAudioInfo, itemUuid, url);
  // A reset ends a playback without a newer status that would cancel this run.
  if (!isActiveStatus(yield* select(getAudioStatus, itemUuid, propertyUuid))) return;

  yield* showInPlayer(info, url, duration);
  yield* call(updateNowPlaying, { ...info, itemUuid, propertyUuid, duration });
}

function* showInPlayer(info: AudioInfo, url?: string, reportedDuration?: number): SagaGenerator<void> {
  const previous = yield* select(getUiPlayer);
  const audioFileUrl = url || previous?.audioFileUrl || '';
  const knownDuration = previous?.audioFileUrl === audioFileUrl ? previous.duration : undefined;
  const next: UiPlayer = { ...info, audioFileUrl, duration: reportedDuration || knownDuration };
  if (!shallowEqual(previous, next)) yield* put(setUiPlayer(next));
  if (!previous) navigationService.navigate('AudioPlayer', { analyticsAttributes: { Source: 'PlayAudio' } });
}
