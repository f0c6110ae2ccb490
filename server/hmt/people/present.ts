// Turns stored people, families, groups and campuses into the records that replies hold.
import type {
  Campus as CampusRecord,
  Family as FamilyRecord,
  Group as GroupRecord,
  Images,
  Individual,
} from '@/hmt/core/apiTypes/records';
import { action } from '@/server/hmt/actions';
import { countUnread } from '@/server/hmt/groups/rights';
import type { Viewing } from '@/server/hmt/route';
import { meetingOf } from './lists';
import { groupActions, personActions } from './rights';
import {
  type Campus,
  countMembers,
  type Family,
  type Group,
  isFull,
  nameOf,
  type Person,
  type Pictures,
} from './state';

export const presentPictures = (pictures: Pictures | null, origin: string): Images => ({
  thumbnail: pictures && origin + pictures.thumbnail,
  medium: pictures && origin + pictures.medium,
});

/** Without `canViewProfile`, all that is private is null. */
export function presentPerson(viewing: Viewing, person: Person): Individual {
  const { id, firstName, lastName, pictures, campusId, familyId, ...profile } = person;
  const actions = personActions(viewing, person);
  const shown = actions.canViewProfile.allowed ? profile : hidden;
  return {
    id,
    name: nameOf(person),
    firstName,
    lastName,
    images: presentPictures(pictures, viewing.origin),
    campusId,
    familyId,
    ...shown,
    actions,
  };
}

const hidden = {
  familyPosition: null,
  gender: null,
  maritalStatus: null,
  birthday: null,
  anniversary: null,
  email: null,
  phone: null,
  preferredNumber: null,
  addresses: null,
  confirmedNoAllergies: null,
  allergies: null,
};

export function presentFamily(viewing: Viewing, { id, name, members, authorized }: Family): FamilyRecord {
  const { people } = viewing.church;
  const present = (ids: number[]) =>
    ids.flatMap(id => people.get(id) ?? []).map(person => presentPerson(viewing, person));
  return { id, name, members: present(members), authorizedIndividuals: present(authorized) };
}

export function presentGroup(viewing: Viewing, group: Group): GroupRecord {
  const { id, name, description, campusId, groupType, area, address, meets, membershipType, ownerId } = group;
  const mainLeader = [...group.statuses].find(([, status]) => status === 'MAIN_LEADER')?.[0] ?? null;
  const leader = viewing.church.people.get(mainLeader);
  return {
    id,
    name,
    description,
    images: presentPictures(group.pictures, viewing.origin),
    campusId,
    groupType,
    area,
    ...meetingOf(meets),
    address,
    childcare: group.hasChildcare,
    membershipType,
    full: isFull(group),
    mainLeader: leader ? presentPerson(viewing, leader) : null,
    ownerId,
    memberCount: countMembers(group),
    unreadMessageCount: countUnread(viewing, group),
    department: { coachTerm: 'Coach', directorTerm: 'Director' },
    actions: groupActions(viewing, group),
  };
}

export const presentCampus = ({ hasCheckin, ...campus }: Campus): CampusRecord => ({
  ...campus,
  actions: { canCheckin: action(hasCheckin) },
});
