// Who may do what with the people and messages of groups.
import { DateTime } from 'luxon';
import { action } from '@/server/hmt/actions';
import type { Church } from '@/server/hmt/church';
import { groupActions } from '@/server/hmt/people/rights';
import { type Group, isLeaderOf, type Person } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { type Message, messagesOf } from './state';

const adulthood = { years: 18 };

export function isAdult(church: Church, { birthday, familyPosition }: Person): boolean {
  // Without a birthday the place in the family decides, and anything but CHILD counts as adult,
  // even none at all.
  if (!birthday) return familyPosition !== 'CHILD';
  // Somebody is adult from the very start of their 18th birthday, as the comparison includes that
  // instant. A birthday that Luxon can't parse gives NaN, which makes this false.
  return DateTime.fromISO(birthday).plus(adulthood).toMillis() <= church.now().getTime();
}

/** What a person may do in a group, whoever sees it. */
export const membershipActions = ({ church }: Viewing, person: Person | null) => ({
  canBecomeGroupLeader: action(person !== null && isAdult(church, person)),
});

/** What is for leaders only doesn't exist for others, except for who wrote it. */
function isShown(viewing: Viewing, group: Group, { leadersOnly, creatorId }: Message): boolean {
  const { viewer } = viewing;
  // Visitors see nothing, not even their own inquiry. Authors too lose sight of their messages
  // once they may no longer view the group's.
  if (!viewer || !groupActions(viewing, group).canViewGroupMessages.allowed) return false;
  return !leadersOnly || creatorId === viewer.id || isLeaderOf(group, viewer);
}

export function messageActions(viewing: Viewing, message: Message) {
  const { church, viewer } = viewing;
  const group = church.groups.find(message.groupId);
  const canView = isShown(viewing, group, message);
  const isAuthor = canView && message.creatorId === viewer?.id;
  const canChange = action(isAuthor || (canView && isLeaderOf(group, viewer)));
  // Locking stops comments from everybody but the author, leaders included; a leader can unlock
  // the message by editing it.
  return {
    canView: action(canView),
    canEdit: canChange,
    canDelete: canChange,
    canComment: action(isAuthor || (canView && !message.locked)),
  };
}

/**
 * The group is compared first because isShown judges the message by the rights in the group it is
 * given.
 */
export const messagesShown = (viewing: Viewing, group: Group): Message[] =>
  messagesOf(viewing.church).messages.filter(
    message => message.groupId === group.id && isShown(viewing, group, message),
  );

/**
 * Counts only messages the viewer can see, so a hidden one never adds to the number.
 */
export const countUnread = (viewing: Viewing, group: Group): number =>
  messagesShown(viewing, group).filter(({ unreadBy }) => unreadBy.has(viewing.viewer?.id ?? 0)).length;
