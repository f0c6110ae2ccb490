// Who may do what with people, families and groups.
import { action } from '@/server/hmt/actions';
import type { Church } from '@/server/hmt/church';
import { eventsOf } from '@/server/hmt/events/state';
import { Refusal } from '@/server/hmt/refusal';
import { signedIn, type Viewing } from '@/server/hmt/route';
import { type Family, type Group, isInside, isLeaderOf, isLeading, type Person, statusIn } from './state';

/**
 * Heads of a household may edit their family and everybody in it; a CHILD or OTHER may only edit
 * their own profile.
 */
const isHeadOfHousehold = ({ familyPosition }: Person) =>
  familyPosition === 'PRIMARY_CONTACT' || familyPosition === 'SPOUSE';

/**
 * True if the family of `one` lists `other` among those authorized. The relation has a direction,
 * so isKnown asks it both ways round.
 */
const isFetching = ({ families }: Church, one: Person, other: Person) =>
  families.get(one.familyId)?.authorized.includes(other.id) ?? false;

/** People meet in a family, a team or a group. Leaders also get to know who asks to join theirs. */
function isKnown(church: Church, viewer: Person, person: Person): boolean {
  if (viewer.familyId === person.familyId) return true;
  if (isFetching(church, viewer, person) || isFetching(church, person, viewer)) return true;
  // The viewer has to be inside the group: to somebody merely invited or asking to join, it makes
  // nobody known. A REQUESTING person is known to a viewer who is LEADER but not to one who is
  // MEMBER, and an INVITED person to neither.
  for (const { statuses } of church.groups) {
    const status = statuses.get(viewer.id);
    const other = isInside(status) ? statuses.get(person.id) : undefined;
    if (isInside(other) || (other === 'REQUESTING' && isLeading(status))) return true;
  }
  return church.teams.filter(({ members }) => members.has(viewer.id) && members.has(person.id)).length > 0;
}

export const personActions = ({ church, viewer }: Viewing, person: Person) => ({
  canViewProfile: action(viewer !== null && isKnown(church, viewer, person)),
  canEditProfile: action(
    viewer !== null &&
      (viewer.id === person.id || (viewer.familyId === person.familyId && isHeadOfHousehold(viewer))),
  ),
});

/**
 * Those authorized may look at the family without being able to change it, since canEdit also asks
 * for membership and a head's position.
 */
export const familyActions = ({ viewer }: Viewing, { id, authorized }: Family) => ({
  canView: action(viewer !== null && (viewer.familyId === id || authorized.includes(viewer.id))),
  canEdit: action(viewer !== null && viewer.familyId === id && isHeadOfHousehold(viewer)),
});

/**
 * Without a viewer the status is undefined, which leaves nothing but the calendar of an open
 * group. Joining needs no status at all, so whoever is INVITED or REQUESTING cannot join again by
 * this right.
 */
export function groupActions({ viewer }: Viewing, group: Group) {
  const status = statusIn(group, viewer);
  const isMember = isInside(status);
  const isLeader = isLeading(status);
  const isOpen = group.membershipType === 'OPEN_TO_ALL';
  return {
    canAddGroupMessage: action(isMember),
    canAddRemoveMembers: action(isLeader),
    canChangeMembersStatus: action(isLeader),
    canCreateEvent: action(isLeader),
    canCreateNeeds: action(isLeader),
    canEditGroup: action(isLeader),
    canJoinGroup: action(viewer !== null && !status),
    canLeaveGroup: action(isMember && status !== 'MAIN_LEADER'),
    canTakeGroupAttendance: action(isLeader),
    canViewGroupCalendar: action(isMember || isOpen),
    canViewGroupMemberList: action(isMember || (isOpen && viewer !== null)),
    canViewGroupMessages: action(isMember),
    canViewNeeds: action(isMember),
  };
}

/** Leaders and organizers of events search for people, to add and to invite them. */
export function demandLeader(viewing: Viewing): void {
  const { church } = viewing;
  const viewer = signedIn(viewing);
  const isLeader = church.groups.filter(group => isLeaderOf(group, viewer)).length > 0;
  // One led group or one owned event is enough, and the events are only looked through for viewers
  // who lead no group.
  if (!isLeader && eventsOf(church).events.filter(({ ownerId }) => ownerId === viewer.id).length === 0) {
    throw new Refusal('FORBIDDEN', 'Only leaders of a group search for people');
  }
}
