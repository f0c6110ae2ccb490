// In-memory state of the church-management service.
import type { Church } from './church';

export interface HmtState {
  /** By keyword; each is added with its first request. */
  churches: Map<string, Church>;
  /** When the world began, in milliseconds by the real clock. */
  begunAt: number;
}

export const createHmtState = (): HmtState => ({ churches: new Map(), begunAt: Date.now() });

export const signInTroubles = ['none', 'profileDenied', 'churchInactive', 'neverSyncs'] as const;
export type SignInTrouble = (typeof signInTroubles)[number];

export const callTroubles = ['none', 'slow', 'readsFail', 'writesFail'] as const;
export type CallTrouble = (typeof callTroubles)[number];
