// Sagas that move the audio to a cast receiver and back, and keep its status in step with the receiver's reports.
import type { Action } from '@reduxjs/toolkit';
import { call, put, race, type SagaGenerator, select, take, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { appLaunched, appResumed } from '@/app/core/store/global';
import type { RootState } from '@/app/core/store/state';
import { Audio } from '@/app/media/audio/Audio';
import {
  getCurrentAudio,
  getRate,
  getUiPlayer,
  isActiveStatus,
  updateAudioStatus,
} from '@/app/media/audio/audioPlayer';
import { endsPlayback } from '@/app/media/audio/audioPlayerPlaySaga';
import { audioPlayerService } from '@/app/media/audio/audioPlayerService';
import { getAudioPlaybackPosition } from '@/app/media/audio/playbackPositions';
import { restorePosition } from '@/app/media/audio/restorePosition';
import { syncAudioStatus } from '@/app/media/audio/syncAudioStatus';
import { waitForCastPlaying } from '@/app/media/audio/waitForCastPlaying';
import { resetAllMedia } from '@/app/media/cardMediaActions';
import { getDownload } from '@/app/media/downloads/audioDownloads';
import { getLocalFileUrl } from '@/app/media/downloads/audioFiles';
import { MediaStatus } from '@/app/media/kinds';
import { cast } from '@/platform/cast';
import { DeviceUtil } from '@/platform/device';
import {
  getGoogleCastPosition,
  getIsCasting,
  googleCastMediaProgressUpdated,
  googleCastMediaStatusUpdated,
  googleCastSessionEnded,
  googleCastSessionEnding,
  googleCastSessionResumed,
  googleCastSessionStarted,
  toCastStatus,
} from './googleCast';
import { loadOnReceiver } from './loadOnReceiver';

type Matcher = (action: Action) => boolean;

export function* googleCastSagas(): SagaGenerator<void> {
  const isSessionEnding = googleCastSessionEnding.match;
  yield* watch(googleCastSessionStarted.match, googleCastSessionStartedSaga, [isSessionEnding, endsPlayback]);
  yield* watch(googleCastMediaStatusUpdated.match, googleCastMediaStatusUpdatedSaga, [isSessionEnding]);
  yield* watch(isSessionEnding, googleCastSessionEndingSaga, [googleCastSessionStarted.match, endsPlayback]);
  if (DeviceUtil.os === 'ios') {
    yield* watch(googleCastSessionEnded.match, googleCastSessionEndedSaga);
    yield* watch(googleCastSessionResumed.match, googleCastSessionResumedSaga);
    yield* watch(appLaunched.match, appLaunchedSaga);
  } else {
    yield* watch(appResumed.match, appResumedSaga);
  }
}

/** Runs the worker for the latest action. One of `cancelledBy` ends it early, before it acts on the wrong player. */
function* watch<Trigger extends Action>(
  isTrigger: (action: Action) => action is Trigger,
  worker: (action: Trigger) => SagaGenerator<void>,
  cancelledBy: Matcher[] = [],
): SagaGenerator<void> {
  yield* takeLatest(isTrigger, function* (action: Trigger) {
    try {
      yield* race([take(cancelledBy), call(worker, action)]);
    } catch (error) {
      console.warn(`Casting failed after ${action.type}`, error);
    }
  });
}

/** The current audio while it is playing, paused or loading. */
function getActiveAudio(state: RootState) {
  const current = getCurrentAudio(state);
  return current && isActiveStatus(current.status) ? current : undefined;
}

function* closePlayer(): SagaGenerator<void> {
  const audio = yield* select(getActiveAudio);
  if (audio) yield* put(updateAudioStatus({ ...audio, status: MediaStatus.READY }));
}

/** Also clears the audio's saved position. */
function* finishPlayback(): SagaGenerator<void> {
  const audio = yield* select(getCurrentAudio);
  const url = (yield* select(getUiPlayer))?.audioFileUrl;
  if (audio) yield* put(updateAudioStatus({ ...audio, status: MediaStatus.READY, url, endReached: true }));
}

const hasSession = async () => ['Connecting', 'Connected'].includes(await cast.getCastState());

/** The phone plays on until the receiver first reports the media. */
function* googleCastSessionStartedSaga(): SagaGenerator<void> {
  const uiPlayer = yield* select(getUiPlayer);
  Analytics.saveEvent({
    event: AnalyticsEventNames.AudioGoogleCastStarted,
    attributes: { UUID: (yield* select(getCurrentAudio))?.itemUuid, URL: uiPlayer?.audioFileUrl },
  });
  const audio = yield* select(getActiveAudio);
  if (!audio || !uiPlayer) return;

  const { itemUuid, propertyUuid } = audio;
  const { audioFileUrl: url, ...details } = uiPlayer;
  // Read first, since the receiver's report of playing overwrites the stored rate.
  const rate = yield* select(getRate);
  const position = audio.status === MediaStatus.LOADING ? 0 : yield* call(Audio.currentTime);
  // The players now show the receiver's position, which must not jump.
  yield* put(googleCastMediaProgressUpdated({ duration: details.duration, position }));
  yield* put(updateAudioStatus({ itemUuid, propertyUuid, url, status: MediaStatus.LOADING }));
  yield* call(loadOnReceiver, { ...details, itemUuid, propertyUuid, url, position });
  yield* call(waitForCastPlaying, itemUuid, propertyUuid);
  yield* call(audioPlayerService.setRate, rate);
}

const activeStatuses: Record<string, MediaStatus | undefined> = {
  playing: MediaStatus.PLAYING,
  loading: MediaStatus.LOADING,
  paused: MediaStatus.PAUSED,
};

function* googleCastMediaStatusUpdatedSaga({
  payload: { playerState = '', idleReason },
}: ReturnType<typeof googleCastMediaStatusUpdated>): SagaGenerator<void> {
  const status = activeStatuses[playerState];
  if (status) return yield* followReceiver(status);
  if (playerState !== 'idle') return;
  if (idleReason === 'finished') return yield* finishPlayback();
  // During a load, an idle report is about the previous media.
  if ((yield* select(getCurrentAudio))?.status !== MediaStatus.LOADING) yield* closePlayer();
}

function* followReceiver(status: MediaStatus): SagaGenerator<void> {
  const media = yield* call(cast.getCurrentMedia);
  if (!media) return;
  if (yield* call(Audio.isPlaying)) yield* call(Audio.stop);

  // Media that another app has loaded belongs to no item, so its URL identifies it.
  const itemUuid = media.customData?.itemUuid ?? media.mediaUrl;
  const propertyUuid = media.customData?.propertyUuid ?? null;
  const current = yield* select(getCurrentAudio);
  if (current?.itemUuid !== itemUuid || current.propertyUuid !== propertyUuid) yield* put(resetAllMedia());
  yield* put(updateAudioStatus({ itemUuid, propertyUuid, status, url: media.mediaUrl }));
}

/** Hands the audio back. The session state is "none" by now, so the service drives the phone's player. */
function* googleCastSessionEndingSaga(): SagaGenerator<void> {
  const audio = yield* select(getActiveAudio);
  const url = (yield* select(getUiPlayer))?.audioFileUrl;
  if (!audio || !url) return;

  const { itemUuid, propertyUuid } = audio;
  const phonePosition = yield* call(audioPlayerService.getCurrentTime);
  yield* call(audioPlayerService.stop);
  const position =
    (yield* select(getGoogleCastPosition)) || phonePosition || (yield* call(getAudioPlaybackPosition, url));

  const localFileUrl = getLocalFileUrl(yield* select(getDownload, url));
  if (!localFileUrl)
    yield* put(updateAudioStatus({ itemUuid, propertyUuid, url, status: MediaStatus.LOADING }));
  yield* call(audioPlayerService.play, itemUuid, url, localFileUrl, propertyUuid);
  yield* call(audioPlayerService.setRate, yield* select(getRate));
  yield* call(syncAudioStatus, itemUuid, url, propertyUuid);
  if (position) yield* call(restorePosition, itemUuid, propertyUuid, position);

  if (audio.status === MediaStatus.PAUSED) {
    yield* call(audioPlayerService.pause);
    yield* call(syncAudioStatus, itemUuid, url, propertyUuid);
  }
}

function* googleCastSessionEndedSaga({
  payload,
}: ReturnType<typeof googleCastSessionEnded>): SagaGenerator<void> {
  if (payload?.error === 'Application is not running') yield* closePlayer();
}

/** A receiver without media has played to the end while the session was suspended. */
function* googleCastSessionResumedSaga(): SagaGenerator<void> {
  if (!(yield* select(getActiveAudio)) || (yield* call(cast.getMediaStatus))) return;
  if ((yield* select(getUiPlayer))?.audioFileUrl) yield* finishPlayback();
}

/** Picks up a session that has outlived the app. */
function* appLaunchedSaga(): SagaGenerator<void> {
  const status = (yield* call(hasSession)) && (yield* call(cast.getMediaStatus));
  if (!status) return;
  yield* put(googleCastSessionResumed());
  yield* put(googleCastMediaStatusUpdated(toCastStatus(status)));
}

/** Android reports nothing of a session that was lost while the app was in the background. */
function* appResumedSaga(): SagaGenerator<void> {
  if (!(yield* select(getIsCasting)) || (yield* call(hasSession))) return;
  yield* closePlayer();
  yield* put(googleCastSessionEnded());
}
