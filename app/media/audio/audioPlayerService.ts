// The player as sagas see it: the cast receiver during a session, otherwise the phone's. Each operation checks anew.
import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { runThunk } from '@/app/core/routines/runThunk';
import type { RootState } from '@/app/core/store/state';
import {
  getGoogleCastDuration,
  getGoogleCastPlayerState,
  getGoogleCastPosition,
  getIsCasting,
} from '@/app/media/cast/googleCast';
import { loadOnReceiver } from '@/app/media/cast/loadOnReceiver';
import { MediaStatus } from '@/app/media/kinds';
import { AudioPlayingStatus } from '@/platform/audio/types';
import { cast } from '@/platform/cast';
import { Audio } from './Audio';
import { getCurrentAudio, playFromUrl } from './audioPlayer';
import { getAudioInfo } from './getAudioInfo';

function* command(onReceiver: () => Promise<unknown>, onPhone: () => Promise<unknown>): SagaGenerator<void> {
  yield* call((yield* select(getIsCasting)) ? onReceiver : onPhone);
}

/** Seconds; 0 while they are unknown. */
function* readTime(
  ofReceiver: (state: RootState) => number | null | undefined,
  ofPhone: () => Promise<number>,
): SagaGenerator<number> {
  return (yield* select(getIsCasting)) ? ((yield* select(ofReceiver)) ?? 0) : yield* call(ofPhone);
}

export const audioPlayerService = {
  /** "idle", "loading", "playing" or "paused"; a receiver also reports "buffering". */
  *getPlayerState(): SagaGenerator<string> {
    if (yield* select(getIsCasting)) return (yield* select(getGoogleCastPlayerState)) ?? 'idle';
    const status = (yield* select(getCurrentAudio))?.status;
    const isPlaying = yield* call(Audio.isPlaying);
    if (isPlaying === AudioPlayingStatus.READY) return status === MediaStatus.PAUSED ? 'paused' : 'idle';
    return isPlaying === AudioPlayingStatus.PLAYING && status !== MediaStatus.LOADING ? 'playing' : 'loading';
  },

  *play(
    itemUuid: string,
    url: string,
    localFileUrl?: string | null,
    propertyUuid?: string | null,
  ): SagaGenerator<void> {
    if (yield* select(getIsCasting)) {
      const info = yield* call(getAudioInfo, itemUuid, url);
      yield* call(loadOnReceiver, { ...info, itemUuid, propertyUuid, url });
    } else {
      yield* call(runThunk, playFromUrl(itemUuid, url, localFileUrl, propertyUuid));
    }
  },

  /** The phone plays on until a receiver first reports, so it is stopped during a session too. */
  stop: () => command(() => Promise.all([Audio.stop(), cast.stop()]), Audio.stop),
  pause: () => command(cast.pause, Audio.pause),
  continuePlay: () => command(cast.play, Audio.continuePlay),
  seekTo: (seconds: number) =>
    command(
      () => cast.seek(seconds),
      () => Audio.seekTo(seconds),
    ),
  setRate: (rate: number) =>
    command(
      () => cast.setPlaybackRate(rate),
      () => Audio.setRate(rate),
    ),
  getDuration: () => readTime(getGoogleCastDuration, Audio.duration),
  getCurrentTime: () => readTime(getGoogleCastPosition, Audio.currentTime),
  getAudioInfo,
};
