import type { CastEvents } from '../cast/types';
import type { HostEvents } from '../host/types';
import type { PhoneState } from '../playedPhone/state';
import type { PlayedPhone } from '../playedPhone/types';

type Facts = Pick<PhoneState, 'os' | 'build' | 'capability' | 'isMultiTenant' | 'launchArgs'>;

/** What the panel alone decides; it acts at once, without a restart. */
type Choices = Pick<PhoneState, 'refused' | 'knowsPendingMessages' | 'attribution'>;

/** `window.phone`: the panel and the journeys work the phone through it. */
export interface Phone extends PlayedPhone {
  /** Restarts the app. `flags` are the testers' overrides; a production build ignores them. */
  set(facts: Partial<Facts & { flags: Record<string, boolean> }>): void;
  choose(choices: Partial<Choices>): void;
  network(online: boolean): void;
  background(): void;
  foreground(): void;
  /** Deletes all that the app has stored, as if it were installed anew. */
  erase(): void;
  /** Opens a link from outside. */
  link(url: string): void;
  /** Opens a notification. */
  push(message: HostEvents['gcm_message_received']): void;
  /** Messages that arrived while the app did not run. */
  pending(uuids: string[]): void;
  /** Reports of the cast sender. */
  cast<Name extends keyof CastEvents>(name: Name, payload: CastEvents[Name]): void;
  /** What the app wanted of its phone, the newest last. */
  asked: { service: string; call: string; args: unknown[] }[];
}
