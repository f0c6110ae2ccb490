// Root saga of authentication.
import { all, call, put, type SagaGenerator, select, takeEvery } from 'typed-redux-saga';
import { featureFlags } from '@/app/core/config/flags';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { dropDownAlertTexts, openDropDownAlert } from '@/app/core/store/global';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { getRefreshToken, isUserLoggedIn } from '@/app/services/identity/auth';
import {
  anonSignInRoutine,
  checkInRoutine,
  loadSupportedCountriesRoutine,
} from '@/app/services/identity/authActions';
import type { ChallengeOutcome } from '@/app/services/identity/types';
import { restored } from '@/platform/savedState/restored';
import { asStranger } from './challenge';
import { watchCloseProfile } from './closeProfile';
import { forgetIdentity } from './forgetIdentity';
import { ensureFreshAccessTokenSaga, watchRefreshCredentials, watchTokenRequests } from './freshToken';
import { watchIdentify } from './identify';
import { signInSagas } from './signInSagas';
import { watchSignOut } from './signOut';
import { createIdentityService, handleWhile } from './step';
import { userContextSaga } from './userContext';

export function* authSaga(): SagaGenerator<void> {
  yield* all([
    takeEvery(restored, closeLostProfile),
    signInSagas(),
    watchRoutine({ routine: anonSignInRoutine, saga: anonSignInSaga, useTakeLeading: true }),
    watchRoutine({ routine: checkInRoutine, saga: checkInSaga }),
    watchRoutine({ routine: loadSupportedCountriesRoutine, saga: supportedCountriesSaga }),
    watchRefreshCredentials(),
    watchSignOut(),
    ...(featureFlags.CLOSE_PROFILE() ? [watchCloseProfile()] : []),
    watchTokenRequests(),
    watchIdentify(),
  ]);
}

/** The phone has lost the tokens, or the disk was too full to save more of a sign-out than their deletion. */
function* closeLostProfile(): SagaGenerator<void> {
  if ((yield* select(isUserLoggedIn)) || !(yield* select(isSignedIn))) return;
  yield* forgetIdentity();
  yield* put(openDropDownAlert(dropDownAlertTexts.SIGNOUT));
}

function* anonSignInSaga(): SagaGenerator<ChallengeOutcome | undefined> {
  const userContext = yield* userContextSaga();
  const service = yield* createIdentityService();
  const former = yield* select(getRefreshToken);
  const wasSignedIn = yield* select(isSignedIn);
  const handled = yield* handleWhile(
    stored => stored === former || !stored,
    () => service.anonSignIn({ userContext }).then(asStranger),
  );
  // The member's identity was refused, perhaps since they have deleted their profile on another phone.
  if (handled && wasSignedIn) yield* put(openDropDownAlert(dropDownAlertTexts.SIGNOUT));
  return handled?.outcome;
}

/** Checks the identity in at the active church. */
function* checkInSaga({ tenantId }: { tenantId: string }): SagaGenerator<void> {
  const accessToken = yield* ensureFreshAccessTokenSaga();
  const service = yield* createIdentityService();
  yield* call([service, service.checkIn], { accessToken, tenantId });
}

/** Loads the countries whose mobile numbers the identity service accepts. */
function* supportedCountriesSaga() {
  const service = yield* createIdentityService();
  return yield* call([service, service.getSupportedCountries]);
}
