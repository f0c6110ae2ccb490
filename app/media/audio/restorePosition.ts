import { call, type SagaGenerator, select, take } from 'typed-redux-saga';
import { MediaStatus } from '@/app/media/kinds';
import { canResumeAt } from '@/platform/canResumeAt';
import { DeviceUtil } from '@/platform/device';
import { mediaControls } from '@/platform/mediaControls';
import { getAudioStatus, isActiveStatus } from './audioPlayer';
import { audioPlayerService } from './audioPlayerService';

/** Seeks in audio that was just started, unless its playback ends first. */
export function* restorePosition(
  itemUuid: string,
  propertyUuid: string | null | undefined,
  position: number,
): SagaGenerator<void> {
  const getStatus = () => select(getAudioStatus, itemUuid, propertyUuid);
  // Android seeks once playback has started. A pause ends the wait too, or a stop would then save position 0.
  while (DeviceUtil.os === 'android' && (yield* getStatus()) === MediaStatus.LOADING) yield* take('*');
  if (!isActiveStatus(yield* getStatus())) return;
  if (!canResumeAt(position, yield* call(audioPlayerService.getDuration))) return;
  yield* call(audioPlayerService.seekTo, position);
  mediaControls.updatePlayback({ elapsedTime: position });
}
