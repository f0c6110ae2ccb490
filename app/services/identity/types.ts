// What the identity service and the app tell each other about who uses this phone.
import type { DateTime } from 'luxon';

/** Secrets: they never go into a log, a report or an event. */
export interface Tokens {
  accessToken: string;
  refreshToken: string;
}

/** What the access token says about itself. */
export interface Claims {
  audience: string;
  issuer: string;
  /** The key of the identity. */
  subject: string;
  /** Null when there is no valid time. */
  expiresAt: DateTime | null;
  issuedAt: DateTime | null;
}

export interface Credentials {
  tokens: Tokens;
  claims: Claims;
  /** Whether the profile was registered in this sign-in. */
  isNew: boolean;
}

export interface MobileNumber {
  /** ISO 3166 alpha-3. */
  countryCode: string;
  /** The national number as typed. */
  number: string;
}

export interface ProfileDetails {
  firstName: string;
  lastName: string;
  emailAddress: string;
}

export interface SupportedCountry {
  name: string;
  alpha2: string;
  alpha3: string;
  callingCode: string;
  /** An example number. */
  placeholder: string;
}

export type TandCAcceptanceOutcome = 'ACCEPTED' | 'SKIPPED';

/** The reply to a step of the sign-in. */
export interface ChallengeResponse {
  status: string;
  /** The steps that are still open. */
  availableActions?: string[];
  challengeErrors: { error: string; debugMessage?: string }[];
}

/** What a workflow has made of the reply. */
export interface ChallengeOutcome {
  /** Names the attempt to sign in; each later step sends it back. */
  signInSession?: string;
  /** Codes such as INVALID_MOBILE_CODE. */
  challengeErrors?: string[];
}
