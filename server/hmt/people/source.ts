// The source format of a congregation: households, groups and teams in plain words. Ids, e-mail addresses and
// other details are added by the program.

export interface CongregationSource {
  /** The first one is where new people belong. */
  campuses: CampusSource[];
  groupTypes: string[];
  /** Areas of town. */
  groupAreas: string[];
  /** What else groups are told apart by, with the choices: { 'Stage of life': ['Twenties', 'Families'] }. */
  groupFields: Record<string, string[]>;
  households: Household[];
  /** Made by rule. Groups and teams are filled up from these. */
  furtherHouseholds: Household[];
  groups: GroupSource[];
  teams: TeamSource[];
}

export interface CampusSource {
  name: string;
  /** A place that exists only online has none, and no check-in. */
  address?: Address;
  timezone: string;
  country: string;
}

/** Such as '14 Wharf Street, Port Merrin, NS, B0U 1L0'. */
export type Address = `${string}, ${string}, ${string}, ${string}`;

export interface Household {
  campus: string;
  address: Address;
  /** The first one is whom the church writes to. Further adults are a spouse and others. */
  people: PersonSource[];
  /** Others who may fetch the children, or whom the household may check in. */
  authorized?: string[];
  /** Days until the couple's next anniversary. */
  anniversaryIn?: number;
}

export interface PersonSource {
  name: string;
  /** In years, or a day such as '1988-05-12'. */
  born: number | string;
  /** Days until the next birthday, for those whose age is given. */
  birthdayIn?: number;
  mobile?: string;
  hasCarrier?: boolean;
  /** An adult has one unless it is null. */
  email?: string | null;
  /** The name of a picture's folder. */
  picture?: string;
}

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

export interface GroupSource {
  name: string;
  /** Its paragraphs. */
  text: string[];
  picture: string;
  campus: string;
  type: string;
  area: string;
  address?: { name: string; at: Address };
  /** Such as 'Monday 19:00'. */
  meets: `${(typeof weekdays)[number]} ${number}:${number}`;
  hasChildcare?: boolean;
  /** Anybody may join at once. */
  isOpen?: boolean;
  places?: number;
  /** The chosen entry of each of the `groupFields`. */
  fields: Record<string, string>;
  /** The first one is its main leader. */
  leaders: string[];
  members?: string[];
  invited?: string[];
  requesting?: string[];
  /** How many members it has, leaders included: others join until there are as many. */
  size: number;
  /** How many have asked to join. */
  requests?: number;
}

export interface TeamSource {
  name: string;
  members: string[];
  /** Others join until there are as many. */
  size: number;
}

export function readMeets(meets: GroupSource['meets']) {
  const [day, time] = meets.split(' ') as [(typeof weekdays)[number], string];
  return { weekday: weekdays.indexOf(day) + 1, time: time.padStart(5, '0') };
}
