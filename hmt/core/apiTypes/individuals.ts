// The server's codes of people. Names with a blank are labels of pickers.
import type { ValueOf } from './enumeration';

export const IndividualPrivacyLevel = {
  Everyone: 'EVERYONE',
  GroupMembers: 'GROUP_MEMBERS',
  LeadershipOnly: 'LEADERSHIP_ONLY',
} as const;
export type IndividualPrivacyLevel = ValueOf<typeof IndividualPrivacyLevel>;

export const IndividualGender = {
  Male: 'MALE',
  Female: 'FEMALE',
  'Not Specified': 'NOT_SPECIFIED',
} as const;
export type IndividualGender = ValueOf<typeof IndividualGender>;

/** The server's codes are the opposite of the names. */
export const IndividualConfirmedNoAllergies = {
  Yes: 'NO',
  No: 'YES',
  'Not Specified': 'NOT_SPECIFIED',
} as const;
export type IndividualConfirmedNoAllergies = ValueOf<typeof IndividualConfirmedNoAllergies>;

export const IndividualPreferredNumber = {
  Mobile: 'MOBILE',
  Home: 'HOME',
  Work: 'WORK',
  None: 'NONE',
} as const;
export type IndividualPreferredNumber = ValueOf<typeof IndividualPreferredNumber>;

export const IndividualMaritalStatus = {
  Married: 'MARRIED',
  Single: 'SINGLE',
  Widowed: 'WIDOWED',
  Divorced: 'DIVORCED',
  Separated: 'SEPARATED',
} as const;
export type IndividualMaritalStatus = ValueOf<typeof IndividualMaritalStatus>;

export const IndividualFamilyPosition = {
  'Primary Contact': 'PRIMARY_CONTACT',
  Spouse: 'SPOUSE',
  Child: 'CHILD',
  Other: 'OTHER',
} as const;
export type IndividualFamilyPosition = ValueOf<typeof IndividualFamilyPosition>;

export const UserRole = {
  Volunteer: 'VOLUNTEER',
  Administrator: 'ADMINISTRATOR',
  Member: 'MEMBER',
  Other: 'OTHER',
  'Lead Pastor': 'LEAD_PASTOR',
  'Teaching Pastor': 'TEACHING_PASTOR',
  'Worship Pastor': 'WORSHIP_PASTOR',
  'Executive Pastor': 'EXECUTIVE_PASTOR',
  'Campus Pastor': 'CAMPUS_PASTOR',
  'Other Pastor': 'OTHER_PASTOR',
} as const;
export type UserRole = ValueOf<typeof UserRole>;

export const IndividualApprovalStatus = {
  Approved: 'APPROVED',
  Denied: 'DENIED',
  Unapproved: 'UNAPPROVED',
} as const;
export type IndividualApprovalStatus = ValueOf<typeof IndividualApprovalStatus>;

export const EmailUnsubscribedReason = {
  SiteUnsubscribed: 'SITE_UNSUBSCRIBED',
  DomainUnsubscribed: 'DOMAIN_UNSUBSCRIBED',
  Bounced: 'BOUNCED',
  Disengaged: 'DISENGAGED',
  NotSpecified: '',
} as const;
export type EmailUnsubscribedReason = ValueOf<typeof EmailUnsubscribedReason>;
