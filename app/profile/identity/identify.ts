// Introduces the phone to a church that has been loaded: it checks in, or gets an anonymous identity.
import { createAction } from '@reduxjs/toolkit';
import { put, type SagaGenerator, select, take, takeLatest } from 'typed-redux-saga';
import { getSignOutLoading, isUserLoggedIn } from '@/app/services/identity/auth';
import { anonSignIn, checkIn, signOutRoutine } from '@/app/services/identity/authActions';
import { getActiveTenant } from '@/app/tenant/tenant';

export const identify = createAction<{ tenantId: string }>('auth/IDENTIFY');

function* identifySaga({ payload: { tenantId } }: ReturnType<typeof identify>): SagaGenerator<void> {
  // Until a sign-out has ended, the stored token may still be the member's.
  while (yield* select(getSignOutLoading)) yield* take(signOutRoutine.FULFILL);
  if ((yield* select(getActiveTenant))?.tenantId !== tenantId) return;
  yield* put((yield* select(isUserLoggedIn)) ? checkIn({ tenantId }) : anonSignIn());
}

export function* watchIdentify(): SagaGenerator<void> {
  yield* takeLatest(identify, identifySaga);
}
