// The server's codes of serving teams, their schedules and plans.
import type { ValueOf } from './enumeration';

/** In the order of the sections in which assignments are listed. */
export const AssignmentStatus = {
  Pending: 'PENDING',
  Accepted: 'ACCEPTED',
  Declined: 'DECLINED',
  Prechecked: 'PRECHECKED',
  CheckedIn: 'CHECKED_IN',
} as const;
export type AssignmentStatus = ValueOf<typeof AssignmentStatus>;

export const AssignmentNotifiedStatus = {
  Notified: 'NOTIFIED',
  NotNotified: 'NOT_NOTIFIED',
  Any: 'NOTIFIED_AND_NOT_NOTIFIED',
} as const;
export type AssignmentNotifiedStatus = ValueOf<typeof AssignmentNotifiedStatus>;

export const AssignmentAlertType = {
  Conflict: 'SCHEDULING_CONFLICT',
  BlockoutDate: 'BLOCKOUT_DATE',
  SpecificWeeksPreference: 'SPECIFIC_WEEKS_SERVING_PREFERENCE',
  FrequencyPreference: 'FREQUENCY_SERVING_PREFERENCE',
  TimePreference: 'SERVING_PREFERENCE_TIMES',
  FamilyPreference: 'FAMILY_SERVING_PREFERENCE',
} as const;
export type AssignmentAlertType = ValueOf<typeof AssignmentAlertType>;

export const BackgroundCheckStatus = {
  Valid: 'VALID',
  ExpiringSoon: 'EXPIRING_SOON',
  Expired: 'EXPIRED',
  Missing: 'MISSING',
  Pending: 'PENDING',
} as const;
export type BackgroundCheckStatus = ValueOf<typeof BackgroundCheckStatus>;

export const CategoryRecurrence = {
  Daily: 'DAILY',
  Weekly: 'WEEKLY',
  Monthly: 'MONTHLY',
  DoesNotRepeat: 'DOES_NOT_REPEAT',
} as const;
export type CategoryRecurrence = ValueOf<typeof CategoryRecurrence>;

export const CategoryReplacementType = {
  None: 'NONE',
  Position: 'POSITION',
  Team: 'TEAM',
  Category: 'CATEGORY',
} as const;
export type CategoryReplacementType = ValueOf<typeof CategoryReplacementType>;

export const CategoryStatus = {
  Archived: 'ARCHIVED',
  Active: 'ACTIVE',
  Any: 'ACTIVE_AND_ARCHIVED',
} as const;
export type CategoryStatus = ValueOf<typeof CategoryStatus>;

export const CategoryDefaultAssignmentStatus = { Pending: 'PENDING', Accepted: 'ACCEPTED' } as const;
export type CategoryDefaultAssignmentStatus = ValueOf<typeof CategoryDefaultAssignmentStatus>;

export const SchedulingFileType = {
  Event: 'EVENT',
  SongKey: 'SONG_KEY',
  SongVersion: 'SONG_VERSION',
  ServicePlanitem: 'SERVICE_PLAN_ITEM',
} as const;
export type SchedulingFileType = ValueOf<typeof SchedulingFileType>;

export const PositionStatus = { Inactive: 'INACTIVE', Active: 'ACTIVE' } as const;
export type PositionStatus = ValueOf<typeof PositionStatus>;

export const PositionAlertType = {
  BackgroundCheckExpiration: 'BACKGROUND_CHECK_EXPIRATION',
  BackgroundCheckMissing: 'BACKGROUND_CHECK_MISSING',
} as const;
export type PositionAlertType = ValueOf<typeof PositionAlertType>;

export const ScheduleSignupType = {
  None: 'NONE',
  FilledPositions: 'FILLED_POSITIONS',
  AllPositions: 'ALL_POSITIONS',
  Public: 'PUBLIC',
} as const;
export type ScheduleSignupType = ValueOf<typeof ScheduleSignupType>;

export const ServicePlanType = { Any: 'ALL', Plan: 'PLAN', Template: 'TEMPLATE' } as const;
export type ServicePlanType = ValueOf<typeof ServicePlanType>;

export const ServicePlanItemType = { Item: 'ITEM', SectionHeader: 'SECTION_HEADER' } as const;
export type ServicePlanItemType = ValueOf<typeof ServicePlanItemType>;

export const IndividualServingPreference = {
  Unlimited: 'UNLIMITED',
  WeeksPerMonth: 'WEEKS_PER_MONTH',
  WeeksOfMonth: 'WEEKS_OF_MONTH',
} as const;
export type IndividualServingPreference = ValueOf<typeof IndividualServingPreference>;

export const VolunteerStatus = { Inactive: 'INACTIVE', Active: 'ACTIVE' } as const;
export type VolunteerStatus = ValueOf<typeof VolunteerStatus>;
