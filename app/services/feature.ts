import type { Feature } from '@/app/core/store/feature';
import { deviceInfo, deviceInfoSaga, gatherDeviceInfoRoutine } from './device/deviceInfo';
import { geolocation } from './device/geolocation';
import { ApiError } from './errors';
import { auth } from './identity/auth';
import {
  acceptTermsRoutine,
  changeNumberRoutine,
  closeProfileRoutine,
  confirmCodeRoutine,
  resendCodeRoutine,
  setProfileRoutine,
  signInRoutine,
} from './identity/authActions';

const withItsOwnTexts = () => undefined;

/** Only the identity service words its reason for the user. */
const withItsReason = (failure: unknown) =>
  failure instanceof ApiError && failure.message ? { message: failure.message } : undefined;

export const servicesFeature: Feature = {
  slices: { auth, deviceInfo, geolocation },
  saved: {
    auth: {
      keep: ['credentials', 'refreshCredentials'],
      dates: [
        'credentials.claims.expiresAt',
        'credentials.claims.issuedAt',
        'credentials.receivedAt',
        'refreshCredentials.lastCheck',
        'refreshCredentials.lastRefresh',
      ],
      secrets: [
        'credentials.tokens.accessToken',
        'credentials.tokens.refreshToken',
        'refreshCredentials.lastRefreshToken',
      ],
    },
    geolocation: 'whole',
  },
  sagas: [deviceInfoSaga],
  errorModals: {
    [signInRoutine.FAILURE]: withItsReason,
    [acceptTermsRoutine.FAILURE]: withItsOwnTexts,
    [confirmCodeRoutine.FAILURE]: withItsOwnTexts,
    [changeNumberRoutine.FAILURE]: withItsOwnTexts,
    [resendCodeRoutine.FAILURE]: withItsOwnTexts,
    [setProfileRoutine.FAILURE]: withItsOwnTexts,
    [closeProfileRoutine.FAILURE]: withItsOwnTexts,
    [gatherDeviceInfoRoutine.FAILURE]: withItsOwnTexts,
  },
};
