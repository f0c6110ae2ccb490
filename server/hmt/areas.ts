// The areas of the service. README.md tells how to add one.
import { attendanceRoutes } from './attendance/routes';
import { checkinRoutes } from './checkin/routes';
import { checkinOf } from './checkin/state';
import type { Church } from './church';
import { eventRoutes } from './events/routes';
import { eventsOf } from './events/state';
import { groupRoutes } from './groups/routes';
import { messagesOf } from './groups/state';
import { needRoutes } from './needs/routes';
import { needsOf } from './needs/state';
import { peopleRoutes } from './people/routes';
import type { Route } from './route';
import { servingRoutes } from './serving/routes';
import { servingOf } from './serving/state';

/**
 * `state` is optional and its result is `unknown` here, so code that needs an area's state calls
 * the typed function itself, such as `eventsOf(church)`.
 */
interface Area {
  routes: Route[];
  /** What it keeps for each church. */
  state?: (church: Church) => unknown;
}

/**
 * Attendance has routes but no state of its own: its reports lie in the `reports` of each event,
 * which `eventsOf` leads to.
 */
export const areas: Area[] = [
  { routes: peopleRoutes },
  { routes: groupRoutes, state: messagesOf },
  { routes: needRoutes, state: needsOf },
  { routes: eventRoutes, state: eventsOf },
  { routes: attendanceRoutes },
  { routes: checkinRoutes, state: checkinOf },
  { routes: servingRoutes, state: servingOf },
];
