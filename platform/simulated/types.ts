import type { CatalogueOptions } from '@/catalogue/engine/createCatalogueRoot';
import type { PhoneState } from './state';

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
  restart(): void;
  /** Closes the app. */
  exit(): void;
  /** Handed on to the app when it is launched. */
  readonly catalogue?: CatalogueOptions;
}
