// The server's codes of events and their recurrence.
import type { ValueOf } from './enumeration';

export const EventAttendanceStatus = {
  NotReported: 'NOT_REPORTED',
  Met: 'MET',
  DidNotMeet: 'DID_NOT_MEET',
} as const;
export type EventAttendanceStatus = ValueOf<typeof EventAttendanceStatus>;

export const EventAttendanceRecipient = {
  Leaders: 'LEADERS',
  Members: 'MEMBERS',
  None: 'NONE',
} as const;
export type EventAttendanceRecipient = ValueOf<typeof EventAttendanceRecipient>;

/** A person's RSVP. */
export const EventAttendeeStatus = {
  Requesting: 'REQUESTING',
  Going: 'GOING',
  NotResponded: 'NOT_RESPONDED',
  NotGoing: 'NOT_GOING',
  Maybe: 'MAYBE',
} as const;
export type EventAttendeeStatus = ValueOf<typeof EventAttendeeStatus>;

export const EventRecurrenceFrequency = {
  Daily: 'D',
  Weekly: 'W',
  MonthlyByDate: 'MD',
  MonthlyByDay: 'MP',
} as const;
export type EventRecurrenceFrequency = ValueOf<typeof EventRecurrenceFrequency>;

export const EventRecurrenceDay = {
  Sunday: 'SU',
  Monday: 'MO',
  Tuesday: 'TU',
  Wednesday: 'WE',
  Thursday: 'TH',
  Friday: 'FR',
  Saturday: 'SA',
} as const;
export type EventRecurrenceDay = ValueOf<typeof EventRecurrenceDay>;

/** Which of a weekday's dates in the month. */
export const EventRecurMonthlyByDay = {
  First: '1+',
  Second: '2+',
  Third: '3+',
  Fourth: '4+',
  Last: '1-',
} as const;
export type EventRecurMonthlyByDay = ValueOf<typeof EventRecurMonthlyByDay>;

export const EventTypeId = { OpenToAll: 1, RequiresLeaderApproval: 2 } as const;
export type EventTypeId = ValueOf<typeof EventTypeId>;

/** The scope of an edit of a recurring event. */
export const EventApplyChangesTo = {
  OnlyThisDate: 'ONLY_THIS_DATE',
  ThisAndFutureDates: 'THIS_AND_FUTURE_DATES',
  AllDates: 'ALL_DATES',
} as const;
export type EventApplyChangesTo = ValueOf<typeof EventApplyChangesTo>;

export const EventApprovalStatus = {
  ApprovedStatus: 'APPROVED',
  DeclinedStatus: 'DECLINED',
  PendingStatus: 'PENDING',
  FilledInPastStatus: 'FILLED_IN_PAST',
  PreApprovedStatus: 'PRE_APPROVED',
} as const;
export type EventApprovalStatus = ValueOf<typeof EventApprovalStatus>;

export const EventApprovalStatusId = {
  ApprovedStatusId: 1,
  DeclinedStatusId: 2,
  PendingStatusId: 3,
  FilledInPastStatusId: 4,
  PreApprovedStatusId: 5,
} as const;
export type EventApprovalStatusId = ValueOf<typeof EventApprovalStatusId>;

export const EventDate = {
  DefaultRecurEndDate: '20311231',
  DefaultRecurEndDateWithTime: '20311231T000000',
  InitialDateTime: '0000-00-00 00:00:00',
} as const;
export type EventDate = ValueOf<typeof EventDate>;
