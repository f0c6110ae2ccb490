// The source format of groups' events.
import type { EventRecurrenceFrequency } from '@/hmt/core/apiTypes/events';
import type { When } from '@/server/content/source';

export interface Calendar {
  /** The weekly meetings, by the group's name. One that isn't here is named after its group. */
  meetings: Record<string, Meeting>;
  events: EventSource[];
}

interface Described {
  name: string;
  /** Its paragraphs. */
  text?: string[];
  phone?: string;
}

/** It has the group's time, place and picture. */
export interface Meeting extends Described {
  /** 90 unless it says otherwise. */
  minutes?: number;
}

export interface EventSource extends Described {
  group: string;
  /** Such as 'next Saturday 14:00 to 17:00'; of a series, only its hours. Without any, it lasts all of its days. */
  when: When;
  /** The days of a series, such as ['W', 'MO WE FR']. It began twelve weeks ago and is endless. */
  repeats?: [EventRecurrenceFrequency, days?: string];
  picture?: string;
  /** How many can come. */
  places?: number;
  /** Nobody may bring somebody else. */
  isWithoutGuests?: boolean;
  hidesGuests?: boolean;
  needsApproval?: boolean;
  hasForm?: boolean;
  /** Names. 'Pete Swinimer +1' brings somebody. */
  going?: string[];
  maybe?: string[];
  notGoing?: string[];
  invited?: string[];
  requesting?: string[];
}
