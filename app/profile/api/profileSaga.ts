// Root saga of the profile's requests.
import { all, type SagaGenerator, select, takeEvery, takeLatest } from 'typed-redux-saga';
import { Analytics } from '@/app/core/analytics/analytics';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { removeModal } from '@/app/navigation/modalSteps';
import {
  changeNumberBeginRoutine,
  changeNumberCompleteRoutine,
  clearProfile,
  loadProfileRoutine,
  resendVerificationEmailRoutine,
  saveProfile,
  updateProfileRoutine,
  viewProfile,
} from '@/app/profile/profile';
import { getIdentityKey } from '@/app/services/identity/auth';
import { changeNumberBeginSaga, changeNumberCompleteSaga } from './mobileNumberChange';
import { loadProfileSaga, updateProfileSaga } from './profileDetails';
import { resendVerificationEmailSaga } from './resendVerificationEmailSaga';

export function* profileSaga(): SagaGenerator<void> {
  yield* all([
    watchRoutine({ routine: changeNumberBeginRoutine, saga: changeNumberBeginSaga }),
    takeLatest(viewProfile, profileViewAnalyticsSaga),
    watchRoutine({ routine: changeNumberCompleteRoutine, saga: changeNumberCompleteSaga }),
    watchRoutine({ routine: loadProfileRoutine, saga: loadProfileSaga, retry: true }),
    watchRoutine({
      routine: updateProfileRoutine,
      saga: updateProfileSaga,
      analytics: { event: 'profile.edit' },
    }),
    takeEvery(resendVerificationEmailRoutine.TRIGGER, resendVerificationEmailSaga),
    takeEvery([saveProfile.type, clearProfile.type], closeEditorsIfSignedOut),
  ]);
}

function* profileViewAnalyticsSaga(): SagaGenerator<void> {
  Analytics.saveEvent({ event: 'profile.view', attributes: { IdentityKey: yield* select(getIdentityKey) } });
}

/** A refused token signs the user out behind its error popup, and the editors can't save without a member. */
function* closeEditorsIfSignedOut(): SagaGenerator<void> {
  if (yield* select(isSignedIn)) return;
  removeModal('MobileNumberEdit');
  removeModal('ProfileEdit');
}
