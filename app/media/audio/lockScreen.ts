// Keeps the lock screen and the media notification in step with the current audio.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { getIsCasting } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import { SKIP_BACKWARD_SECONDS, SKIP_FORWARD_SECONDS } from '@/app/media/skipSteps';
import { DeviceUtil } from '@/platform/device';
import { mediaControls } from '@/platform/mediaControls';
import type { MediaControl } from '@/platform/mediaControls/types';
import { getAudioStatus, getNowPlaying, getRate, setNowPlaying } from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';
import type { AudioInfo } from './getAudioInfo';

function enable(isEnabled: boolean, ...controls: MediaControl[]) {
  for (const control of controls) mediaControls.enableControl(control, isEnabled);
}

function enableSeeking() {
  enable(true, 'seek');
  mediaControls.enableControl('skipBackward', true, { interval: SKIP_BACKWARD_SECONDS });
  mediaControls.enableControl('skipForward', true, { interval: SKIP_FORWARD_SECONDS });
}

export function* clearNowPlaying(): SagaGenerator<void> {
  yield* put(setNowPlaying(null));
  mediaControls.resetNowPlaying();
}

interface ActiveAudio extends AudioInfo {
  itemUuid: string;
  propertyUuid?: string | null;
  duration?: number;
}

export function* updateNowPlaying(audio: ActiveAudio): SagaGenerator<void> {
  if (DeviceUtil.os === 'ios' && (yield* select(getIsCasting))) return yield* clearNowPlaying();

  const { itemUuid, propertyUuid, title, subtitle, artwork, duration } = audio;
  const shown = yield* select(getNowPlaying);
  if (!shown || shown.title !== title || shown.artwork !== artwork || shown.duration !== duration) {
    const record = { title, artwork, duration, description: subtitle };
    enableSeeking();
    mediaControls.setNowPlaying(record);
    yield* put(setNowPlaying(record));
  }

  const elapsedTime = yield* call(audioPlayerService.getCurrentTime);
  switch (yield* select(getAudioStatus, itemUuid, propertyUuid)) {
    case MediaStatus.PLAYING:
      enable(false, 'play');
      enable(true, 'pause');
      return mediaControls.updatePlayback({ state: 'playing', elapsedTime, speed: yield* select(getRate) });
    case MediaStatus.PAUSED:
      enable(true, 'play');
      enable(false, 'pause');
      return mediaControls.updatePlayback({ state: 'paused', elapsedTime });
    case MediaStatus.LOADING:
      enable(false, 'play', 'pause');
      return mediaControls.updatePlayback({ state: 'buffering', elapsedTime: 0, speed: 0 });
  }
}
