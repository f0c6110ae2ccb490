import type { ErrorModalParams, Feature } from '@/app/core/store/feature';
import { deviceInfo, deviceInfoSaga, gatherDeviceInfoRoutine } from './device/deviceInfo';
import { geolocation } from './device/geolocation';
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
    [signInRoutine.FAILURE]: failure => ({ message: (failure as ErrorModalParams).message }),
    [acceptTermsRoutine.FAILURE]: withItsOwnTexts,
    [confirmCodeRoutine.FAILURE]: withItsOwnTexts,
    [changeNumberRoutine.FAILURE]: withItsOwnTexts,
    [resendCodeRoutine.FAILURE]: withItsOwnTexts,
    [setProfileRoutine.FAILURE]: withItsOwnTexts,
    [closeProfileRoutine.FAILURE]: withItsOwnTexts,
    [gatherDeviceInfoRoutine.FAILURE]: withItsOwnTexts,
  },
};
