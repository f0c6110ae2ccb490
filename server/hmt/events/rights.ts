// Who may do what with events.
import { action } from '@/server/hmt/actions';
import { groupActions } from '@/server/hmt/people/rights';
import { isLeaderOf } from '@/server/hmt/people/state';
import type { Viewing } from '@/server/hmt/route';
import { type Answer, answersTo, type Event, groupOf } from './state';

export function eventActions(viewing: Viewing, event: Event) {
  const { church, viewer } = viewing;
  const group = groupOf(church, event);
  const isOrganizer = viewer?.id === event.ownerId;
  return {
    canView: action(isOrganizer || groupActions(viewing, group).canViewGroupCalendar.allowed),
    canEdit: action(isOrganizer || isLeaderOf(group, viewer)),
  };
}

/** Visitors see none. Without a guest list, only who can edit the event sees other people's. */
export function answersShown(viewing: Viewing, event: Event): ReturnType<typeof answersTo> {
  const { church, viewer } = viewing;
  if (!viewer) return [];
  const showsAll = event.invitationSettings.showGuestList || eventActions(viewing, event).canEdit.allowed;
  return answersTo(church, event).filter(({ person }) => showsAll || person.id === viewer.id);
}

/** Leaders and organizers decide themselves who comes, and so does an invitation. */
export const needsApproval = (viewing: Viewing, event: Event, answer?: Answer): boolean =>
  event.typeId === 2 &&
  !answer?.isInvited &&
  answer?.status !== 'GOING' &&
  answer?.status !== 'MAYBE' &&
  !eventActions(viewing, event).canEdit.allowed;
