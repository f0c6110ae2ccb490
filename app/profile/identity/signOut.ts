// Saga that signs the user out: first locally, regardless of the server's response, then on the server.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { sendAnalytics } from '@/app/core/analytics/sendAnalytics';
import { runThunk } from '@/app/core/routines/runThunk';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { dropDownAlertTexts, openDropDownAlert } from '@/app/core/store/global';
import { sendBeforeSignOut } from '@/app/giving/graphql/sendBeforeSignOut';
import { getIdentityKey } from '@/app/services/identity/auth';
import { signOutRoutine } from '@/app/services/identity/authActions';
import type { ChallengeOutcome } from '@/app/services/identity/types';
import { asStranger } from './challenge';
import { type EndingSession, forgetIdentity, getSessionToEnd } from './endSession';
import { createIdentityService, handleWhile } from './step';

function* anonSignOut({ showToast } = { showToast: true }): SagaGenerator<ChallengeOutcome | undefined> {
  // After a change of church there is no client any more that could send something.
  if (showToast && !(yield* call(runThunk, sendBeforeSignOut()))) return undefined;
  const identityKey = yield* select(getIdentityKey);
  let session: EndingSession;
  try {
    session = yield* getSessionToEnd();
  } catch (error) {
    // Also without a connection: whoever holds the phone next mustn't find the profile open.
    yield* forgetIdentity();
    throw error;
  }
  yield* forgetIdentity();
  const service = yield* createIdentityService();
  const handled = yield* handleWhile(
    stored => !stored,
    () => service.signOut(session).then(asStranger),
    function* tell() {
      if (showToast) yield* put(openDropDownAlert(dropDownAlertTexts.SIGNOUT));
      yield* sendAnalytics({
        analyticsEvent: 'profile.signout',
        analyticsAttributes: { IdentityKey: identityKey },
        result: undefined,
      });
    },
  );
  return handled?.outcome;
}

export const watchSignOut = () => watchRoutine({ routine: signOutRoutine, saga: anonSignOut });
