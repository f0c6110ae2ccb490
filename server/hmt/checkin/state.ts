// Who has a place at which event or on which turn, and who has arrived.
import type { CheckinIndividualEventType } from '@/hmt/core/apiTypes/checkin';
import type { CheckinSettings } from '@/hmt/core/apiTypes/eventRecords';
import { type Church, kept } from '@/server/hmt/church';
import { addDays } from '@/server/hmt/events/series';
import { seedCheckin } from './seed';

/** It takes place at every even hour, and belongs to no group and no calendar. */
export interface Gathering {
  name: string;
  campusId: number;
  /** The youngest and the oldest child that it is for. */
  ages: [from: number, to: number] | null;
  /** The ids of those whom it is for. Without ages and ids, it is for every adult. */
  only: Set<number> | null;
  except: Set<number>;
  /** The team, if it is a turn on one. */
  teamId: number | null;
  checkin: CheckinSettings;
  /** Who is in beside those with a place. */
  inside: { adults: number; children: number };
  canFill: boolean;
}

/** An occurrence of an event, or a turn. */
export interface Slot {
  type: CheckinIndividualEventType;
  /** The event's or the assignment's id. */
  id: number;
  /** "yyyy-MM-dd" */
  day: string;
}

export interface Place extends Slot {
  personId: number;
  campusId: number;
  /** Leaders don't count towards the number of children. */
  isLeader: boolean;
  /** Null until the person arrives. */
  checkedInAt: Date | null;
  securityCode: string;
}

export interface Checkin {
  gatherings: Gathering[];
  places: Place[];
  /** How many places at gatherings the panel has taken, by the gathering's id. */
  taken: Map<number, number>;
  /** Who has sent the newest pre-check, and for where. */
  newest: { familyId: number; campusId: number } | null;
  /** The ids of the people outside a family whom it may check in, by the family's id. */
  entrusted: Map<number, Set<number>>;
  /** The families that have to register at church first. */
  unattended: Set<number>;
}

export const checkinOf = kept(seedCheckin);

/** What the panel shows of a pre-check. */
export interface PrecheckReport {
  /** Such as "Jonah Marsh: Stories in the Dory, 10:00". */
  choices: string[];
  /** The names of those who get text messages. */
  recipients: string[];
  sentAt: string;
}

export const isAt = (place: Place, { type, id, day }: Slot): boolean =>
  place.type === type && place.id === id && place.day === day;

/** When dates of an event have moved so many days, perhaps to an event of their own. */
export function movePlaces(
  church: Church,
  eventId: number,
  isMoved: (day: string) => boolean,
  to: { id: number; days: number },
): void {
  for (const place of checkinOf(church).places) {
    if (place.type !== 'EVENT' || place.id !== eventId || !isMoved(place.day)) continue;
    Object.assign(place, { id: to.id, day: addDays(place.day, to.days) });
  }
}
