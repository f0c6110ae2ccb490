import { FingerprintStatus } from '@/app/tenant/names';

/** Whether install attribution may still identify the user's church. */
export const isAttributionPending = (status: FingerprintStatus) =>
  status === FingerprintStatus.UNKNOWN || status === FingerprintStatus.IN_PROGRESS;
