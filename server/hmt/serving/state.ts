// Who serves when, and who has asked whom to take over.

import type { NamedRecord } from '@/hmt/core/apiTypes/records';
import type { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type {
  BlockoutDate,
  IndividualServingPositionTime,
  IndividualServingPreferences,
  SchedulerMessageContent,
  ServicePlan,
  ServingEvent,
} from '@/hmt/core/apiTypes/servingRecords';
import { kept } from '@/server/hmt/church';
import type { Table } from '@/server/hmt/table';
import { seedServing } from './seed';
import type { FileSource } from './source';

/** What is scheduled together, such as a service. */
export interface Category extends NamedRecord {
  campusId: number;
  samePeopleServeAllTimes: boolean;
  /** The ids of the teams whose people can’t swap or find a replacement. */
  withoutRequests: Set<number>;
}

export interface Position extends NamedRecord {
  categoryId: number;
  teamId: number;
  files: (FileSource & { id: number })[];
}

/** Somebody’s place on the roster of a position. */
export interface RosterPlace {
  id: number;
  positionId: number;
  personId: number;
}

export interface Time extends ServingEvent {
  /** On which it starts at the campus, "yyyy-MM-dd". */
  day: string;
}

/** One week of a category. */
export interface Schedule extends NamedRecord {
  categoryId: number;
  events: Time[];
  associatedTimes: Time[];
}

/** A position at one event, or at all events of the schedule if the same people serve. */
export interface EventPosition {
  id: number;
  scheduleId: number;
  positionId: number;
  events: [Time, ...Time[]];
  places: number;
}

export interface Assignment {
  id: number;
  eventPositionId: number;
  personId: number;
  /** Check-in is kept by `checkin/`: `statusOf` has the status that replies carry. */
  status: Exclude<AssignmentStatus, 'PRECHECKED'>;
  /** Why it was declined. */
  reason: string;
}

/** One person’s part of a request to take over a turn. */
export interface TakeoverRequest {
  id: number;
  /** The sender’s turn. */
  assignmentId: number;
  senderId: number;
  recipientId: number;
  /** The recipient’s turn that the sender would take; null if it is a replacement. */
  inExchangeId: number | null;
  /** It is closed when somebody else was faster, or the sender has settled it. */
  status: 'PENDING' | 'ACCEPTED' | 'DECLINED' | 'CLOSED';
  message: string;
}

export interface PreferredTime extends Pick<IndividualServingPositionTime, 'start' | 'end'> {
  id: number;
  /** The id of a `RosterPlace`. */
  positionId: number;
}

export interface Serving {
  categories: Table<Category>;
  positions: Table<Position>;
  roster: Table<RosterPlace>;
  schedules: Table<Schedule>;
  eventPositions: Table<EventPosition>;
  assignments: Table<Assignment>;
  requests: Table<TakeoverRequest>;
  blockoutDates: Table<BlockoutDate>;
  preferredTimes: Table<PreferredTime>;
  /** By the person’s id; who has stated none serves as often as needed. */
  preferences: Map<number, Omit<IndividualServingPreferences, 'individualId'>>;
  plans: Table<Plan>;
  /** The songs’ chord sheets, by the last part of their path. */
  sheets: Map<string, Sheet>;
  /** To schedulers, who read them elsewhere. */
  messages: (SchedulerMessageContent & { scheduleId: number; senderId: number })[];
}

/** The addresses of its attachments can be paths on this server. */
export interface Plan extends ServicePlan {
  categoryId: number;
}

export interface Sheet {
  title: string;
  authors: string;
  /** In ChordPro. */
  text: string;
}

export const servingOf = kept(seedServing);
