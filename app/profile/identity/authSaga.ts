// Root saga of authentication.
import { all, type SagaGenerator } from 'typed-redux-saga';
import { featureFlags } from '@/app/core/config/flags';
import { watchAcceptTerms } from './acceptTerms';
import { watchAnonSignIn } from './anonSignIn';
import { watchChangeNumber } from './changeNumber';
import { watchCheckIn } from './checkIn';
import { watchCloseProfile } from './closeProfile';
import { watchConfirmCode } from './confirmCode';
import { watchRefreshCredentials, watchTokenRequests } from './freshToken';
import { watchIdentify } from './identify';
import { watchResendCode } from './resendCode';
import { watchSetProfile } from './setProfile';
import { watchSignIn } from './signIn';
import { watchSignOut } from './signOut';
import { watchSupportedCountries } from './supportedCountries';

export function* authSaga(): SagaGenerator<void> {
  yield* all([
    watchAcceptTerms(),
    watchAnonSignIn(),
    watchChangeNumber(),
    watchCheckIn(),
    watchConfirmCode(),
    watchSupportedCountries(),
    watchRefreshCredentials(),
    watchResendCode(),
    watchSignIn(),
    watchSetProfile(),
    watchSignOut(),
    ...(featureFlags.CLOSE_PROFILE() ? [watchCloseProfile()] : []),
    watchTokenRequests(),
    watchIdentify(),
  ]);
}
