// The server's codes of check-in, and tests of its records.
import type { ValueOf } from './enumeration';

/** How an event does check-in. */
export const CheckinCheckinType = {
  None: 'NONE',
  Basic: 'BASIC',
  Instant: 'INSTANT',
  Precheck: 'PRECHECK',
} as const;
export type CheckinCheckinType = ValueOf<typeof CheckinCheckinType>;

export const CheckinLabelType = { Secure: 'SECURE', Name: 'NAME', None: 'NONE' } as const;
export type CheckinLabelType = ValueOf<typeof CheckinLabelType>;

export const CheckinPrecheckType = { Instant: 'INSTANT', Barcode: 'BARCODE' } as const;
export type CheckinPrecheckType = ValueOf<typeof CheckinPrecheckType>;

export const CheckinIndividualEventType = { Assignment: 'ASSIGNMENT', Event: 'EVENT' } as const;
export type CheckinIndividualEventType = ValueOf<typeof CheckinIndividualEventType>;

export const CheckinIndividualAssignmentStatus = {
  Accepted: 'ACCEPTED',
  Pending: 'PENDING',
  Declined: 'DECLINED',
  CheckedIn: 'CHECKED_IN',
} as const;
export type CheckinIndividualAssignmentStatus = ValueOf<typeof CheckinIndividualAssignmentStatus>;

export const checkinEntityHelpers = {
  /** Whether a check-in record is for an event, and not for a serving assignment. */
  isCheckinIndividualEvent: (record: { eventId?: unknown } | null | undefined): boolean => !!record?.eventId,
};
