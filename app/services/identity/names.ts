// Constants used in the identity service's requests and responses.
import { nameMirror } from '@/app/core/store/nameMirror';

/** How a step went. */
export const AuthStatus = nameMirror(
  'ERROR',
  'SIGN_IN_COMPLETE',
  'CHALLENGE_COMPLETE',
  'TOKEN_REFRESHED',
  'UNSATISFIED_CHALLENGE',
  'UNKNOWN_SESSION',
);
export type AuthStatus = keyof typeof AuthStatus;

/** Steps that may still be open. */
export const AuthAction = nameMirror('CONFIRM_MOBILE', 'COMPLETE_PROFILE', 'ACCEPT_TERM_AND_CONDITIONS');
export type AuthAction = keyof typeof AuthAction;

/** After these the phone needs a new anonymous identity. */
export const ChallengeErrorCodes = nameMirror('TOKEN_ISSUANCE_ERROR', 'INVALID_REFRESH_TOKEN');

export const TandCAcceptanceOutcome = nameMirror('ACCEPTED', 'SKIPPED');
export type TandCAcceptanceOutcome = keyof typeof TandCAcceptanceOutcome;

export const IdentityStatuses = { ACTIVE: 'active', MERGED: 'merged' } as const;
export type IdentityStatus = (typeof IdentityStatuses)[keyof typeof IdentityStatuses];
