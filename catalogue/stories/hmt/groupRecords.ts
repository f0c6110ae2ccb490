// A group with its people for the stories, as the module's store holds them.
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import type { EntityActionName } from '@/hmt/core/apiTypes/entityActions';
import type { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import type { Individual } from '@/hmt/core/apiTypes/records';
import type { ModuleState } from '@/hmt/core/store/state';

export const allow = (...names: EntityActionName[]) =>
  Object.fromEntries(names.map(name => [name, { allowed: true }]));

const personOf = (id: number, name: string, more: Partial<Individual> = {}) => {
  const [firstName = '', lastName = ''] = name.split(' ');
  return { id, name, firstName, lastName, images: { thumbnail: null, medium: null }, ...more };
};

const thumbnail = pictureUrl('lighthouse/aisling-doyle/sqr.jpg');

/** The user is the first. */
export const individuals = {
  1: personOf(1, 'Hannah Marsh', { email: 'hannah@example.org' }),
  2: personOf(2, 'Aisling Doyle', { images: { thumbnail, medium: null } }),
  3: personOf(3, 'Clarence Mosher', { birthday: '1948-03-10', anniversary: '1972-03-06' }),
  4: personOf(4, 'Kofi Asante', { email: 'kofi@example.org' }),
};

const GROUP_ID = 7;

const group = {
  id: GROUP_ID,
  name: 'Breakwater Table',
  images: { thumbnail: pictureUrl('lighthouse/long-table/sqr.jpg'), medium: null },
  department: { coachTerm: 'Shepherd', directorTerm: '' },
  membershipType: 'OPEN_TO_ALL',
  mainLeader: 2,
  ownerId: 2,
  memberCount: 12,
  full: false,
  actions: allow('canJoinGroup', 'canChangeMembersStatus', 'canAddRemoveMembers', 'canViewGroupMemberList'),
};

type Statuses = Partial<Record<keyof typeof individuals, IndividualGroupStatus | null>>;

export const membershipId = (individualId: number) => `${individualId}:${GROUP_ID}`;

/** People's statuses in the group, which can differ from the usual one. */
export function createGroupState(statuses: Statuses, changes: Partial<typeof group> = {}) {
  const memberships = Object.entries(statuses).map(([id, status]) => [
    membershipId(Number(id)),
    {
      id: membershipId(Number(id)),
      individualId: Number(id),
      groupId: GROUP_ID,
      status,
      actions: allow('canBecomeGroupLeader'),
    },
  ]);
  return {
    entities: {
      individuals,
      groups: { [GROUP_ID]: { ...group, ...changes } },
      individualGroups: Object.fromEntries(memberships),
    },
    appConfig: { currentUserId: 1, tokens: { accessToken: '', refreshToken: '' } },
  } as Partial<ModuleState>;
}
