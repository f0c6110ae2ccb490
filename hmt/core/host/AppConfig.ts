// What the host supplied, for code that runs outside the provider's tree: thunks, the API client and modals.

/** An event as the host's analytics takes it. */
export interface HostAnalyticsEvent {
  event: string;
  attributes?: Record<string, string>;
  metrics?: Record<string, number>;
}

export type SendAnalyticsEvent = (
  name: string,
  entityId?: number | string | null,
  attributes?: Record<string, string>,
  metrics?: Record<string, number>,
) => void;

const doNothing = () => {};

// biome-ignore lint/complexity/noStaticOnlyClass: a record whose fields the provider replaces.
export class AppConfig {
  static orgKey = '';
  static getAuthToken: () => Promise<string> | string = () => '';
  static navigateToSignIn: () => void = doNothing;
  /** Events are dropped until the provider has mounted. */
  static sendAnalyticsEvent: SendAnalyticsEvent = doNothing;
  static sendCrashReport: (error: unknown) => void = doNothing;
  static isSignedIn = false;
}
