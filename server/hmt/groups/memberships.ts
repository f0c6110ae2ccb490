// Routes of groups' people: joining and leaving, and what leaders do with members and requests.
import { z } from 'zod';
import type { MembershipChange } from '@/hmt/core/apiTypes/groupRecords';
import type { IndividualGroupStatus } from '@/hmt/core/apiTypes/groups';
import { demand } from '@/server/hmt/actions';
import { groupActions } from '@/server/hmt/people/rights';
import {
  type Group,
  isFull,
  isInside,
  isLeading,
  nameOf,
  type Person,
  peopleIn,
  statusIn,
} from '@/server/hmt/people/state';
import { Refusal } from '@/server/hmt/refusal';
import { id, type PageWanted, paged, type Route, route, type Viewing } from '@/server/hmt/route';
import { matchesWords } from '@/server/hmt/search';
import { presentMembership, presentOwnMembership } from './present';
import { membershipActions } from './rights';

type GroupCall = Viewing & { ids: { id: number }; paging: PageWanted };

/** By name. */
function listPeople(call: GroupCall, isWanted: (status: IndividualGroupStatus) => boolean, name = '') {
  // The group's id comes from the path and is looked up again here, although most callers have
  // already fetched the group for their own demand.
  const group = call.church.groups.find(call.ids.id);
  const matches = matchesWords(name);
  // Both filters run over the whole group before paged cuts a page out of the result. Filtering
  // after the cut would leave pages with gaps and miss matches further on.
  const people = peopleIn(call.church, group, isWanted).filter(person => matches(nameOf(person)));
  return paged(people, call.paging, person => presentMembership(call, group, person));
}

/** Why a leader can't give a person this status; undefined takes them out of the group. */
function obstacle(viewing: Viewing, group: Group, person: Person, status?: 'MEMBER' | 'LEADER') {
  // The checks run from the widest to the narrowest, and the first that applies gives the text.
  // The text goes to the leader as it is, so it names the person wherever the person is the
  // reason.
  const name = nameOf(person);
  // This applies whatever the status, so through here an owner can be neither demoted nor taken
  // out.
  if (person.id === group.ownerId) return `${name} is the owner of this group.`;
  // Only somebody coming from outside takes up a new place. Turning a member into a leader
  // therefore passes in a full group, while accepting a request doesn't.
  if (status && !isInside(statusIn(group, person)) && isFull(group)) return 'This group is full.';
  // Removals and plain membership end here; what follows is asked of future leaders only.
  if (status !== 'LEADER') return undefined;
  // This is the same action that presentMembership sends with each person, so what the app offers
  // and what is refused here agree.
  if (!membershipActions(viewing, person).canBecomeGroupLeader.allowed)
    return `${name} is too young to lead.`;
  return person.email ? undefined : `${name} needs an email address to lead a group.`;
}

/** Answers for each person, since some may be refused. */
function changePeople(
  call: GroupCall,
  personIds: number[],
  obstacleTo: (group: Group, person: Person) => string | undefined,
  change: (group: Group, person: Person) => void,
): MembershipChange[] {
  const group = call.church.groups.find(call.ids.id);
  // All ids are looked up before the first change, so a lookup that throws leaves the group
  // untouched. Refusals by obstacleTo, in contrast, stop just the one person.
  const people = personIds.map(personId => call.church.people.find(personId));
  return people.map(person => {
    // Check and change alternate, so each check sees the changes made before it. With ids [7, 7]
    // in a POST, the first 7 becomes a MEMBER and the second is answered with "already in this
    // group".
    const text = obstacleTo(group, person);
    if (!text) change(group, person);
    // Presenting comes after the change, so the record shows the new status, or the old one beside
    // the error. Records keep the order of the ids.
    return { ...presentMembership(call, group, person), messages: text ? [{ type: 'ERROR', text }] : [] };
  });
}

const members: Route[] = [
  route('GET groups/{id}/leaders', {}, call => listPeople(call, isLeading)),

  route(
    'GET groups/{id}/members',
    { query: { status: z.literal('member').optional(), name: z.string().optional() } },
    call => {
      demand(groupActions(call, call.church.groups.find(call.ids.id)), 'canViewGroupMemberList');
      const { status, name } = call.query;
      // With status=member the list holds exactly those whose status is MEMBER, so leaders are
      // left out; without it, isInside decides.
      return listPeople(call, status ? it => it === 'MEMBER' : isInside, name);
    },
  ),

  route('GET groups/{id}/requesting', {}, call => {
    // Seeing requests takes the same right as answering them through PUT.
    demand(groupActions(call, call.church.groups.find(call.ids.id)), 'canChangeMembersStatus');
    return listPeople(call, status => status === 'REQUESTING');
  }),

  route('POST groups/{id}/members', { body: { ids: z.array(id) } }, call => {
    demand(groupActions(call, call.church.groups.find(call.ids.id)), 'canAddRemoveMembers');
    // The test for being inside has to come before the change, because set would otherwise
    // overwrite a LEADER with MEMBER. A status that doesn't count as inside is replaced, so adding
    // somebody who has a pending request settles that request too.
    return changePeople(
      call,
      call.body.ids,
      (group, person) =>
        isInside(statusIn(group, person))
          ? `${nameOf(person)} is already in this group.`
          : obstacle(call, group, person, 'MEMBER'),
      ({ statuses }, person) => statuses.set(person.id, 'MEMBER'),
    );
  }),

  route(
    'PUT groups/{id}/members',
    { body: { ids: z.array(id), status: z.enum(['MEMBER', 'LEADER']) } },
    call => {
      demand(groupActions(call, call.church.groups.find(call.ids.id)), 'canChangeMembersStatus');
      const { ids, status } = call.body;
      // One route accepts requests, promotes and demotes, since each of these is just another
      // status. Somebody without any status is refused, because set would add them to the group,
      // and that takes canAddRemoveMembers, which isn't demanded here.
      return changePeople(
        call,
        ids,
        // They may have left, or withdrawn their request, a moment earlier.
        (group, person) =>
          statusIn(group, person)
            ? obstacle(call, group, person, status)
            : `${nameOf(person)} is no longer in this group.`,
        ({ statuses }, person) => statuses.set(person.id, status),
      );
    },
  ),

  route('DELETE groups/{id}/members', { query: { ids: z.array(id) } }, call => {
    demand(groupActions(call, call.church.groups.find(call.ids.id)), 'canAddRemoveMembers');
    // Without a status, obstacle has only the owner to object to. Deleting works on any status, so
    // it also drops requests and invitations, and for somebody who has none it changes nothing and
    // reports no error.
    return changePeople(
      call,
      call.query.ids,
      (group, person) => obstacle(call, group, person),
      ({ statuses }, person) => statuses.delete(person.id),
    );
  }),
];

type OwnCall = Viewing & { ids: { personId: number; groupId: number } };

/** People read and change only their own membership. A visitor has the id 0. */
function ownGroup({ church, viewer, ids }: OwnCall): Group {
  // Without a viewer the expected id is 0, so a visitor passes with 0 in the path and with no
  // other id. Viewer 12 asking for person 15 is refused.
  if (ids.personId !== (viewer?.id ?? 0))
    throw new Refusal('FORBIDDEN', 'This is somebody else’s membership');
  return church.groups.find(ids.groupId);
}

const ownMembership: Route[] = [
  route('GET individuals/{personId}/groups/{groupId}', {}, call =>
    presentOwnMembership(call, ownGroup(call)),
  ),

  route('POST individuals/{personId}/groups/{groupId}', {}, call => {
    // This has to come first: once it has passed, the personId in the path is known to be the
    // viewer's own, and the code below writes under that id.
    const group = ownGroup(call);
    const isInvited = statusIn(group, call.viewer) === 'INVITED';
    // An invitation stands in for the right to join, but not for a free place, which is checked
    // next.
    if (!isInvited) demand(groupActions(call, group), 'canJoinGroup');
    // A full group takes no requests either, as this comes before it is decided whether the person
    // joins or only asks.
    if (isFull(group)) throw new Refusal('CONFLICT', 'The group is full');
    // Somebody invited becomes a MEMBER at once, whatever the membershipType. Everybody else does
    // so only with OPEN_TO_ALL, and is otherwise stored as REQUESTING.
    const isAccepted = isInvited || group.membershipType === 'OPEN_TO_ALL';
    group.statuses.set(call.ids.personId, isAccepted ? 'MEMBER' : 'REQUESTING');
    return presentOwnMembership(call, group);
  }),

  /** Also declines an invitation, and withdraws a request. */
  route('DELETE individuals/{personId}/groups/{groupId}', {}, call => {
    const group = ownGroup(call);
    // Only leaving from inside needs a right. Requests and invitations can be dropped freely.
    if (isInside(statusIn(group, call.viewer))) demand(groupActions(call, group), 'canLeaveGroup');
    group.statuses.delete(call.ids.personId);
    return presentOwnMembership(call, group);
  }),
];

export const membershipRoutes = [...members, ...ownMembership];
