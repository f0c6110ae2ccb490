// The server's codes of a church's own record.
import type { ValueOf } from './enumeration';

export const OrganizationPreferredDistanceUnit = { Imperial: 'imperial', Metric: 'metric' } as const;
export type OrganizationPreferredDistanceUnit = ValueOf<typeof OrganizationPreferredDistanceUnit>;

/** The features of the module that a church can turn on. */
export const Feature = {
  wendrelProfileImageSync: 'wendrel_profile_image_sync',
  connectAttendance: 'connect_attendance',
  connectManageEvents: 'connect_manage_events',
  disablePrecheckAttendanceRequirement: 'disable_precheck_attendance_requirement',
} as const;
export type Feature = ValueOf<typeof Feature>;
