// A church's push audiences: its campuses and notification categories.
import { idOf } from './addresses';
import type { Church } from './source';

/**
 * Derives ids from the church's keyword, a fixed word and the name, so a campus and a notification
 * of the same name get different ids, and a renamed one gets a new id.
 */
export const campusId = (church: Church, name: string) => idOf(church.keyword, 'campus', name);
export const notificationId = (church: Church, name: string) => idOf(church.keyword, 'notification', name);

/**
 * A campus's own giving page wins over the church's.
 */
export const campusesOf = (church: Church) =>
  (church.campuses ?? []).map(({ name, description, givingPage }, position) => ({
    uuid: campusId(church, name),
    name,
    description,
    position,
    giving_link: givingPage ?? church.givingPage ?? null,
  }));

export const notificationsOf = (church: Church) =>
  Object.keys(church.notifications ?? {}).map((name, position) => ({
    uuid: notificationId(church, name),
    name,
    position,
  }));
