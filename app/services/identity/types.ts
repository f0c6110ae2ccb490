// Types of the identity service's requests and responses.
import type { Month } from '@/app/core/months';
import type { IdentityStatus } from './names';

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
  expiresAt: Date | null;
  issuedAt: Date | null;
}

export interface Credentials {
  tokens: Tokens;
  claims: Claims;
  /** By the phone's clock, which may differ from the service's. Null for a token that has to be renewed. */
  receivedAt: Date | null;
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

/** A picture that the service keeps. */
export interface ProfileImage {
  lastProcessSucceeded: boolean;
  /** Null when there is no valid time, here and below. */
  lastProcessedOn: Date | null;
  url: Filled;
}

export interface BirthDate {
  day: number | null;
  month: Month | null;
  year: number | null;
}

/** What nobody has filled in is empty or null. */
type Filled = string | null;

export interface MailingAddress {
  line1: Filled;
  line2: Filled;
  postcode: Filled;
  /** ISO 3166 alpha-3. */
  country: Filled;
  state: Filled;
  city: Filled;
}

/** An identity, anonymous or known. */
export interface Profile {
  uuid: string;
  firstName: Filled;
  lastName: Filled;
  status: IdentityStatus;
  isAnonymous: boolean;
  birthDate: BirthDate;
  address: MailingAddress;
  mobileNumber: { [Part in keyof MobileNumber]: Filled };
  emailAddress: Filled;
  emailAddressVerified: boolean;
  images: { avatar: ProfileImage; wallpaper: ProfileImage };
  olsonTimezone?: Filled;
  timezoneId?: Filled;
  createdAt: Date | null;
  updatedAt: Date | null;
}

/** From where a request comes. */
export interface UserContext {
  app: { appId: string; deviceId: string | null };
  mobileApp: {
    operatingSystem: string;
    operatingSystemVersion: string;
    deviceManufacturer: string;
    deviceModel: string;
    deviceUniqueId: string;
    appName: string;
    appVersion: string;
  };
  location?: { longitude: number; latitude: number };
  organization: { key: string };
  /** An IANA name. */
  olsonTimezone: string;
  /** The key of the anonymous identity that the phone holds. */
  anonymousIdentity?: string;
}

/** The reply to a step of the sign-in. */
export interface ChallengeResponse {
  /** An `AuthStatus`, or one that the app doesn't know. */
  status: string;
  /** Names the attempt to sign in; each later step sends it back. */
  signInSession?: string;
  /** The steps that are still open, each an `AuthAction` if the app knows it. */
  availableActions?: string[];
  challengeErrors: { error: string; debugMessage?: string }[];
  tokens?: Tokens;
  profile?: Profile;
}

/** What a saga has made of the reply. */
export interface ChallengeOutcome {
  signInSession?: string;
  /** Codes such as INVALID_MOBILE_CODE. */
  challengeErrors?: string[];
  hasLoggedIn?: true;
  /** The route of the next step. */
  nextChallenge?: string;
  /** The service no longer knows the attempt. */
  hasSessionExpired?: true;
}
