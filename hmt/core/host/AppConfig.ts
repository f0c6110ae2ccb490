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

/** Where the church-management sites are. */
export interface ModuleSite {
  /** A site's address is "https://{subdomain}.{domain}". */
  domain: string;
  /** The URL at which the site is reached. */
  urlOf(subdomain: string): string;
}

const doNothing = () => {};

// biome-ignore lint/complexity/noStaticOnlyClass: a record whose fields the provider replaces.
export class AppConfig {
  /** The host's key of the active church. */
  static orgKey = '';
  /** The host's signed-in user; empty when there is none. */
  static userKey = '';
  static site: ModuleSite = { domain: '', urlOf: () => '' };
  static getAuthToken: (refused?: string) => Promise<string> | string = () => '';
  static navigateToSignIn: () => void = doNothing;
  /** Events are dropped until the provider has mounted. */
  static sendAnalyticsEvent: SendAnalyticsEvent = doNothing;
  static sendCrashReport: (error: unknown) => void = doNothing;
  static isSignedIn = false;
}
