import type { CatalogueOptions } from '@/catalogue/engine/createCatalogueRoot';
import type { Cast } from '@/platform/cast/types';
import type { PhoneState } from './state';

/** The cast receiver in the simulator's panel. */
export type Receiver = Omit<Cast, 'on'>;

/** What the page around the app offers to the app's browser twins. */
export interface SimulatedPhone {
  readonly state: PhoneState;
  /** Calls back after each change of `state`. */
  subscribe(listener: () => void): () => void;
  /** Keeps what the app has changed about its phone. */
  leave(part: Partial<PhoneState['left']>): void;
  /** Notes what the app wants of its phone, and throws when the panel refuses that service. */
  ask(service: string, call: string, ...args: unknown[]): void;
  /** Asks its owner, unless there is an answer already. */
  requestPermission(name: string): Promise<boolean>;
  /** Receives what the phone tells one service ("host", "cast", "back"). */
  listen(service: string, deliver: (name: string, payload: unknown) => void): () => void;
  /** Opens the system's list of devices to play on. Like `receiver`, it is absent outside the simulator. */
  showDevicePicker?(kind: 'cast' | 'airPlay'): void;
  readonly receiver?: Receiver;
  restart(): void;
  /** Closes the app. */
  exit(): void;
  /** Handed on to the app when it is launched. */
  readonly catalogue?: CatalogueOptions;
}
