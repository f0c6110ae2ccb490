// Uses install attribution to find the user's church, so that they don't have to search for it.

import type { Thunk } from '@/app/core/store/state';
import { foundChurch } from '@/app/lifecycle/church/church';
import { getTenantFromApi } from '@/app/lifecycle/church/getTenantFromApi';
import { onboardingAnalytics } from '@/app/lifecycle/church/onboardingAnalytics';
import { TenantService } from '@/app/services/mobile/tenants';
import { ActivationSource, FingerprintStatus } from '@/app/tenant/names';
import {
  fingerprintFailed,
  fingerprintStarted,
  fingerprintSucceeded,
  getFingerprintStatus,
} from '@/app/tenant/tenant';

/** Counts only as long as nothing else has led to a church. Never rejects. */
export const attemptFingerprint =
  (): Thunk<Promise<void>> =>
  async (dispatch, getState, { Fingerprint }) => {
    const isWanted = () => getFingerprintStatus(getState()) === FingerprintStatus.IN_PROGRESS;
    dispatch(fingerprintStarted());
    const start = Date.now();
    try {
      const { tenantId, fingerprintId, type, reason } = await Fingerprint.validate();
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
