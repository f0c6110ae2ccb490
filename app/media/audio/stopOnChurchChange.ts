// Ends the playback as soon as its church is left, since the next church's onboarding has no player to stop it with.
import { call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { clearTenant, getActiveTenant, setActiveTenant } from '@/app/tenant/tenant';
import { abandonPlayback } from './audioControlSagas';
import { audioPlayerReInit, getCurrentAudio } from './audioPlayer';

export function* stopOnChurchChange(): SagaGenerator<never> {
  // Remembered, because no church is active while the finder is open, and the user may still return from there.
  let formerId = (yield* select(getActiveTenant))?.tenantId;
  while (true) {
    yield* take([setActiveTenant.type, clearTenant.type]);
    const tenantId = (yield* select(getActiveTenant))?.tenantId;
    const hasChanged = formerId !== undefined && tenantId !== formerId;
    formerId = tenantId;
    if (!hasChanged || !(yield* select(getCurrentAudio))) continue;
    try {
      yield* put(audioPlayerReInit());
      yield* call(abandonPlayback);
    } catch (error) {
      console.warn("The former church's audio couldn't be stopped", error);
    }
  }
}
