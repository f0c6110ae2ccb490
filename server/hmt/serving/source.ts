// The source format of what people serve in. The rotas are filled from the teams' rosters by rule.
import type { AssignmentStatus } from '@/hmt/core/apiTypes/serving';
import type { ServicePlanItem, ServicePlanSong } from '@/hmt/core/apiTypes/servingRecords';

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

export interface TimeSource {
  /** A time can do without a name. */
  name?: string;
  /** Such as 'Sunday 9:00 to 9:50'. */
  at: `${(typeof weekdays)[number]} ${number}:${number} to ${number}:${number}`;
}

export interface PositionSource {
  name: string;
  /** At each time, or at all of them together if the same people serve. */
  places: number;
  /** How many places stay free in the weeks to come. With all of them free, the position has nobody at all. */
  free?: number;
  files?: FileSource[];
}

/** A path on this server, or a full address. */
export interface FileSource {
  type: 'link' | 'file';
  label: string;
  url: string;
}

export interface CategorySource {
  /** Also of its schedules. */
  name: string;
  campus: string;
  samePeopleServeAllTimes?: boolean;
  /** Each takes place every week. */
  events: TimeSource[];
  associatedTimes?: TimeSource[];
  plan?: PlanSource;
  teams: { name: string; forbidsRequests?: boolean; positions: PositionSource[] }[];
}

export interface PlanSource {
  name: string;
  subtitle: string;
  /** Those that come before the service begins. */
  before: PlanItemSource[];
  items: (PlanItemSource | { header: string })[];
}

export interface PlanItemSource extends Pick<ServicePlanItem, 'name' | 'description'> {
  minutes: number;
  song?: SongSource;
}

export interface SongSource extends ServicePlanSong {
  /** The last part of the path of its chord sheet. */
  path: string;
  /** The name of a recording or a text elsewhere, and its address. */
  link: [label: string, url: string];
  /** In ChordPro: "[G]Come, thou [D]fount". */
  sheet: string;
}

/** Weeks are counted from tomorrow: in week 1 is the first Sunday to come. */
export type TurnSource = [
  who: string,
  position: string,
  week: number,
  status: Extract<AssignmentStatus, 'PENDING' | 'ACCEPTED' | 'DECLINED'>,
  /** Which of the category's events it is, from 0 on. */
  event?: number,
];

export interface ServingSource {
  categories: CategorySource[];
  /** The people named here serve at no other time from today on, and hold no other positions. */
  turns: TurnSource[];
  /** Who asks whom to take over a turn, in exchange for another or for nothing. */
  requests?: {
    turn: [position: string, week: number];
    to: string;
    inExchangeFor?: [position: string, week: number];
    message: string;
  }[];
  /** Whole days, of which the last one is a Sunday. */
  blockoutDates?: { who: string; week: number; days: number; reason: string }[];
  preferredTimes?: [who: string, position: string, at: TimeSource['at']][];
}

/** Monday is 1. */
export function readTime(at: TimeSource['at']) {
  const [weekday, start, , end] = at.split(' ') as [(typeof weekdays)[number], string, string, string];
  return {
    weekday: weekdays.indexOf(weekday) + 1,
    start: start.padStart(5, '0'),
    end: end.padStart(5, '0'),
  };
}
