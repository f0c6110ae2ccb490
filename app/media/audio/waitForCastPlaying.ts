import type { Action } from '@reduxjs/toolkit';
import { delay, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { getIsCasting, googleCastMediaStatusUpdated } from '@/app/media/cast/googleCast';
import { MediaStatus } from '@/app/media/kinds';
import { getAudioStatus } from './audioPlayer';

const timeout = 30_000;

const isPlayingReport = (action: Action) =>
  googleCastMediaStatusUpdated.match(action) && action.payload.playerState === 'playing';

/** A receiver takes commands for its media only once it has loaded it. */
export function* waitForCastPlaying(itemUuid: string, propertyUuid?: string | null): SagaGenerator<void> {
  const status = yield* select(getAudioStatus, itemUuid, propertyUuid);
  if (status === MediaStatus.LOADING && (yield* select(getIsCasting))) {
    yield* race([take(isPlayingReport), delay(timeout)]);
  }
}
