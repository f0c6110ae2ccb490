// A congregation: the campuses, people, families, groups and teams of one church, which all areas build on.
import type { GroupMembershipType, IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type {
  AddressRecord,
  CustomField,
  Individual,
  NamedRecord,
  PhoneRecord,
} from '@/hmt/core/apiTypes/records';
import type { Table } from '@/server/hmt/table';

export interface Campus extends NamedRecord {
  address: AddressRecord | null;
  country: string;
  timezone: string;
  hasCheckin: boolean;
}

/** Paths on this server. */
export interface Pictures {
  thumbnail: string;
  medium: string;
}

export interface Person extends Omit<Individual, 'name' | 'images' | 'actions' | 'phone' | 'addresses'> {
  campusId: number;
  familyId: number;
  phone: PhoneRecord;
  addresses: NonNullable<Individual['addresses']>;
  pictures: Pictures | null;
}

export interface Family extends NamedRecord {
  /** The ids of its members, in the order in which they are shown. */
  members: number[];
  /** The ids of others who may fetch the children. */
  authorized: number[];
}

export interface Group extends NamedRecord {
  /** HTML. */
  description: string;
  pictures: Pictures;
  campusId: number;
  groupType: NamedRecord;
  area: NamedRecord;
  address: AddressRecord | null;
  /** Monday is 1; the time is "19:00". */
  meets: { weekday: number; time: string };
  hasChildcare: boolean;
  membershipType: GroupMembershipType;
  /** How many members it takes; without it, any number. */
  places?: number;
  /** The id of the person whom nobody can remove. */
  ownerId: number;
  /** Each person's status in it, by the person's id. */
  statuses: Map<number, IndividualGroupStatus>;
  /** The chosen entry of each custom field, by the field's id. */
  custom: Record<string, NamedRecord>;
}

export interface Team extends NamedRecord {
  /** The ids of the people on its roster. */
  members: Set<number>;
}

export interface Congregation {
  campuses: Table<Campus>;
  people: Table<Person>;
  families: Table<Family>;
  groups: Table<Group>;
  teams: Table<Team>;
  groupTypes: NamedRecord[];
  groupAreas: NamedRecord[];
  customFields: CustomField[];
}

type NewPerson = Pick<Person, 'firstName' | 'lastName'> & Partial<Person>;

/** Somebody without a family gets one of their own, at the first campus unless they name another. */
export function addPerson({ campuses, families, people }: Congregation, details: NewPerson): Person {
  const family = details.familyId
    ? families.find(details.familyId)
    : families.add({ name: details.lastName, members: [], authorized: [] });
  const [firstCampus] = campuses;
  const person = people.add({
    campusId: firstCampus!.id,
    familyPosition: 'PRIMARY_CONTACT',
    gender: 'NOT_SPECIFIED',
    maritalStatus: null,
    birthday: null,
    anniversary: null,
    email: null,
    phone: { mobile: null, home: null, work: null, mobileCarrierId: null },
    preferredNumber: 'MOBILE',
    addresses: { home: null, mailing: null },
    confirmedNoAllergies: 'NOT_SPECIFIED',
    allergies: null,
    pictures: null,
    ...details,
    familyId: family.id,
  });
  family.members.push(person.id);
  return person;
}

export function removePerson({ people, families, groups, teams }: Congregation, person: Person): void {
  const { id } = person;
  for (const family of families) {
    family.members = family.members.filter(member => member !== id);
    family.authorized = family.authorized.filter(other => other !== id);
  }
  for (const { statuses } of groups) statuses.delete(id);
  for (const { members } of teams) members.delete(id);
  people.delete(person);
}

export const nameOf = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;

const leading: (IndividualGroupStatus | undefined)[] = ['MAIN_LEADER', 'LEADER', 'DIRECTOR', 'COACH'];

export const isLeading = (status: IndividualGroupStatus | undefined) => leading.includes(status);

/** Leaders are members too; who is invited or has asked to join is not. */
export const isInside = (status: IndividualGroupStatus | undefined) =>
  status === 'MEMBER' || isLeading(status);

export const statusIn = (group: Group, person: Person | null) =>
  person ? group.statuses.get(person.id) : undefined;

export const isLeaderOf = (group: Group, person: Person | null) => isLeading(statusIn(group, person));

/** Their ids, leaders included. */
export const membersOf = ({ statuses }: Group): number[] =>
  [...statuses].flatMap(([id, status]) => (isInside(status) ? id : []));

export const countMembers = (group: Group) => membersOf(group).length;

export const isFull = (group: Group) => group.places !== undefined && countMembers(group) >= group.places;

/** The people with one of these statuses, by name. */
export function peopleIn(
  { people }: Congregation,
  group: Group,
  isWanted: (status: IndividualGroupStatus) => boolean,
): Person[] {
  const ids = [...group.statuses].filter(([, status]) => isWanted(status)).map(([person]) => person);
  return sortByName(ids.flatMap(id => people.get(id) ?? []));
}

const collator = new Intl.Collator('en');

export const sortByLabel = <Row>(rows: Row[], labelOf: (row: Row) => string): Row[] =>
  rows
    .map(row => ({ row, label: labelOf(row) }))
    .sort((a, b) => collator.compare(a.label, b.label))
    .map(({ row }) => row);

export const sortByName = (people: Person[]) => sortByLabel(people, nameOf);

/** Demo data refers to people, groups and teams by name; a misspelt one stops the program. */
export function personNamed({ people }: Congregation, name: string): Person {
  return found(people.filter(person => nameOf(person) === name)[0], name);
}

export function named<Row extends NamedRecord>(rows: Iterable<Row>, name: string): Row {
  return found(
    [...rows].find(row => row.name === name),
    name,
  );
}

function found<Row>(row: Row | undefined, name: string): Row {
  if (!row) throw new Error(`The demo's congregation has no "${name}"`);
  return row;
}
