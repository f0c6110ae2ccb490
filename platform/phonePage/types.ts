import type { HostEvents } from '../host/types';
import type { PhoneState } from './state';

/** The page's half that the app's browser twins use. */
export interface AppSide {
  readonly state: PhoneState;
  /** Calls back after each change of `state`. */
  subscribe(listener: () => void): () => void;
  /** What the app has changed about its phone. */
  leave(part: Partial<PhoneState['left']>): void;
  /** Notes what the app wants of its phone, and throws when the panel refuses that service. */
  ask(service: string, call: string, ...args: unknown[]): void;
  /** Receives what the phone tells one service ("host", "cast"). */
  listen(service: string, deliver: (name: string, payload: unknown) => void): () => void;
  restart(): void;
}

/** `window.phone`: the panel and the journeys work the phone through it. */
export interface Phone extends AppSide {
  /** Restarts the app. `flags` are the testers' overrides; a production build ignores them. */
  set(
    facts: Partial<Pick<PhoneState, 'os' | 'build' | 'capability' | 'isMultiTenant' | 'launchArgs'>> & {
      flags?: Record<string, boolean>;
    },
  ): void;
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
  /** What the app wanted of its phone, the newest last. */
  asked: { service: string; call: string; args: unknown[] }[];
}
