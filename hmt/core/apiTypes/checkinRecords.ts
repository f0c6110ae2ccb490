// The server's records of check-in, as they are sent.
import type {
  CheckinIndividualAssignmentStatus,
  CheckinIndividualEventType,
  CheckinPrecheckType,
} from './checkin';
import type { CheckinAnnouncement, CheckinSettings } from './eventRecords';
import type { NamedRecord } from './records';

export interface ChoiceAnnouncement extends CheckinAnnouncement {
  /** The same for all choices that carry this announcement. */
  sourceId: number;
}

export interface ChoiceEvent {
  name: string;
  /** Null for what the whole church is invited to. */
  group: NamedRecord | null;
  checkin: Omit<CheckinSettings, 'announcement'> & {
    checkinPrecheckType: CheckinPrecheckType;
    announcement: ChoiceAnnouncement | null;
  };
}

export interface ChoiceAssignment {
  id: number;
  status: CheckinIndividualAssignmentStatus;
  /** An instant. */
  statusDateModified: string;
  positionName: string;
  teamId: number;
  teamName: string;
  shouldPrintCheckinLabel: boolean;
}

interface ChoiceIds {
  /** The ids of the person, the event and the assignment, with 0 for the missing one, such as "12:345:0". */
  id: string;
  individualId: number;
  eventId: number | null;
  assignmentId: number | null;
  type: CheckinIndividualEventType;
}

/** An event or a serving assignment that a person can be checked in to. */
export interface CheckinIndividualEvent extends ChoiceIds {
  /** Clock times at the campus, without an offset, such as "2027-03-08T10:00:00". */
  start: string;
  end: string;
  eventFull: boolean;
  /** There are too few adults in the room for another child. */
  ratioHold: boolean;
  isLeader: boolean;
  suggestedEvent: boolean;
  event: ChoiceEvent | null;
  assignment: ChoiceAssignment | null;
  /** Null until the person has a place. */
  checkin: {
    /** Whether the person has yet to arrive; false once they are checked in. */
    isPrecheck: boolean;
    /** Empty unless the labels are secure. */
    securityCode: string;
  } | null;
}

/** The body of a pre-check, which is the family's whole state at a campus. */
export interface PrecheckContent {
  precheck: { individualId: number | string; eventId?: number | string; assignmentId?: number | string }[];
  /** 0 is the first campus. */
  campusId: number;
  /** Who gets text messages. */
  contacts: { individualId: number | string }[];
}

/** How one choice of a pre-check went. Of an event that is gone, there are only the ids. */
export type PrecheckResult = ChoiceIds &
  Partial<CheckinIndividualEvent> & {
    /** Why it was refused; absent if it was granted. */
    errors?: string[];
  };
