// Turns memberships, messages and files into the records that replies hold.
import type {
  FileRecord,
  GroupMessage,
  IndividualGroup,
  MessageComment,
} from '@/hmt/core/apiTypes/groupRecords';
import { formatInstant } from '@/server/hmt/church';
import { presentGroup, presentPerson } from '@/server/hmt/people/present';
import { type Group, type Person, statusIn } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { membershipActions, messageActions } from './rights';
import { type Attachment, type Comment, type Message, messagesOf } from './state';

/** Anybody's membership, in the group or out of it. A visitor is null. */
export const presentMembership = (
  viewing: Viewing,
  group: Group,
  person: Person | null,
): IndividualGroup => ({
  id: `${person?.id ?? 0}:${group.id}`,
  individualId: person?.id ?? 0,
  groupId: group.id,
  status: statusIn(group, person) ?? null,
  individual: person ? presentPerson(viewing, person) : undefined,
  actions: membershipActions(viewing, person),
});

/** The viewer's own, with the group as it now is for them. */
export const presentOwnMembership = (viewing: Viewing, group: Group): IndividualGroup => ({
  ...presentMembership(viewing, group, viewing.viewer),
  group: presentGroup(viewing, group),
});

/**
 * The origin has no slash at its end, as presentWritten adds one itself, so a path must begin with
 * its own.
 */
export const presentFile = ({ origin }: Viewing, { id, path, mimeType }: Attachment): FileRecord => ({
  id,
  url: origin + path,
  mimeType,
});

/**
 * Holds what messages and comments have in common. The group's id is passed separately because a
 * comment doesn't know its group; it is needed to find the campus for which the time is formatted.
 */
function presentWritten(viewing: Viewing, groupId: number, written: Comment | Message) {
  const { people, groups, campuses } = viewing.church;
  // Nobody is found for a visitor's inquiry, whose creatorId is null, and the record then has null
  // as its creator.
  const creator = people.get(written.creatorId);
  const { files } = messagesOf(viewing.church);
  // Bodies are stored with image paths relative to the server, and get the origin only on the way
  // out. The replacement matches the exact text, so an img tag with another attribute before src
  // stays as it is.
  return {
    id: written.id,
    body: written.body.replaceAll('<img src="/', `<img src="${viewing.origin}/`),
    creator: creator ? presentPerson(viewing, creator) : null,
    created: formatInstant(written.createdAt, campuses.find(groups.find(groupId).campusId)),
    files: written.files.map(id => presentFile(viewing, files.find(id))),
  };
}

export const presentComment = (viewing: Viewing, { groupId }: Message, comment: Comment): MessageComment =>
  presentWritten(viewing, groupId, comment);

/**
 * How many comments travel with a message; the rest are fetched through the comments route.
 */
const recentComments = 3;

export function presentMessage(viewing: Viewing, message: Message): GroupMessage {
  const { groupId, subject, leadersOnly, pinned, locked, comments, unreadBy } = message;
  // Here canView is only kept out of the reply, not enforced, so callers must check it first. The
  // exception is a message just posted, which is shown to its writer even if it is an inquiry they
  // can't open later.
  const { canView, ...actions } = messageActions(viewing, message);
  // For the recent comments, slice takes the last ones and copies them, so reverse leaves the
  // stored list alone: of comments 1 to 5, the reply holds 5, 4, 3.
  return {
    ...presentWritten(viewing, groupId, message),
    groupId,
    subject,
    unread: unreadBy.has(viewing.viewer?.id ?? 0),
    leadersOnly,
    pinned,
    locked,
    recentComments: comments
      .slice(-recentComments)
      .reverse()
      .map(comment => presentComment(viewing, message, comment)),
    actions,
  };
}
