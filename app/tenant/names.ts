// Constants for a church's load status and how it was found. Imports nothing.

/** What the whole app waits for: it decides what the first screen is. */
export const TenantLoadStatus = {
  /** Nothing is known yet, and nothing is shown. */
  UNKNOWN: 'unknown',
  /** A church is being activated: its content is on the way. */
  LOADING: 'loading',
  LOADED: 'loaded',
  /** The user has to find a church. */
  NOT_LOADED: 'notLoaded',
  /** An app for a single church waits for that church's record. */
  FETCHING: 'fetching',
  /** That wait has failed, and the church comes from the content that is there. */
  TIMEOUT: 'timeout',
} as const;
export type TenantLoadStatus = (typeof TenantLoadStatus)[keyof typeof TenantLoadStatus];

/** Whether a link or the installation itself says which church the user wants. */
export const FingerprintStatus = {
  IN_PROGRESS: 'inProgress',
  MATCHED: 'matched',
  /** The user chooses by hand. */
  NOT_APPLICABLE: 'notApplicable',
  NOT_MATCHED: 'notMatched',
  UNKNOWN: 'unknown',
} as const;
export type FingerprintStatus = (typeof FingerprintStatus)[keyof typeof FingerprintStatus];

export const ActivationSource = {
  CAMPAIGN: 'campaign',
  CLIPBOARD: 'clipboard',
  DEEPLINK: 'deeplink',
  FINGERPRINT: 'fingerprint',
  KEYWORD: 'keyword',
  SEARCH: 'search',
} as const;
export type ActivationSource = (typeof ActivationSource)[keyof typeof ActivationSource];

/** How looking for a church ended, as the analytics events say it. */
export const AnalyticsState = {
  MATCH: 'Match',
  NO_MATCH: 'NoMatch',
  TIMEOUT: 'Timeout',
  CONFLICT: 'Conflict',
  MULTIPLE_CANDIDATES: 'TooManyCandidates',
} as const;
export type AnalyticsState = (typeof AnalyticsState)[keyof typeof AnalyticsState];

/** How long the start of an app for a single church waits for the church's record. */
export const TENANT_API_TIMEOUT_MS = 5000;
