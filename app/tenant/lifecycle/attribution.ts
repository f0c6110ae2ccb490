// Asks which church has led the user to install the app, so that he needn't look for it.

import { TenantService } from '@/app/services/mobile/tenants';
import type { Thunk } from '@/app/shell/state';
import { getTenantFromApi } from '@/app/tenant/getTenantFromApi';
import { ActivationSource, FingerprintStatus } from '@/app/tenant/names';
import { onboardingAnalytics } from '@/app/tenant/onboardingAnalytics';
import {
  fingerprintFailed,
  fingerprintStarted,
  fingerprintSucceeded,
  getFingerprintStatus,
} from '@/app/tenant/tenant';
import { foundChurch } from './church';
import { delay } from './delay';

/** Android's service needs a moment until it knows. */
const androidWait = 800;

/** Counts only as long as nothing else has led to a church. Never rejects. */
export const attemptFingerprint =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, { Fingerprint, platform }) => {
    const isWanted = () => getFingerprintStatus(getState()) === FingerprintStatus.IN_PROGRESS;
    dispatch(fingerprintStarted());
    const start = Date.now();
    try {
      const { tenantId, fingerprintId, type, reason } = await Fingerprint.validate();
      if (platform.os === 'android') await delay(androidWait);
      const duration = Date.now() - start;
      const church = tenantId ? await getTenantFromApi(tenantId) : undefined;
      if (!isWanted()) return;
      if (church) {
        const source = type ?? ActivationSource.FINGERPRINT;
        dispatch(foundChurch(church, fingerprintSucceeded(church), source));
        onboardingAnalytics.fingerprintSucceeded(church.tenantId, source, duration);
      } else {
        dispatch(fingerprintFailed());
        onboardingAnalytics.fingerprintFailed(type, reason);
      }
      if (fingerprintId && type) void new TenantService().completeFingerprint(fingerprintId, type);
    } catch (error) {
      console.warn('The installation could not be traced', error);
      if (isWanted()) dispatch(fingerprintFailed());
      onboardingAnalytics.fingerprintFailed();
    }
  };
