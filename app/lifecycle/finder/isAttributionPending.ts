import { FingerprintStatus } from '@/app/tenant/names';

/** The phone may still name the user's church by itself. */
export const isAttributionPending = (status: FingerprintStatus) =>
  status === FingerprintStatus.UNKNOWN || status === FingerprintStatus.IN_PROGRESS;
