/**
 * The native shell's contract. A download's result is shaped for analytics; `StatusCode` is the HTTP status
 * as a string.
 */
export interface DownloadReport {
  attributes: Record<string, string>;
  metrics: Record<string, number>;
}

/** The native app that hosts the JavaScript, and the script bundles that it stores. */
export interface ShellBridge {
  /** Version in the store. */
  appVersion: string;
  /** Version of the host, and the name of the bundle that is built in. */
  shellVersion: string;
  /** Name of the bundle that is running. */
  currentBundle: string;
  /** Scheme of the app's links, without "://"; may be empty. */
  appScheme: string;
  /** Id of the app in the paths of the mobile API. */
  applicationId: string;
  mobileApiBaseUrl: string;
  buildUUID: string;
  /** Whether the build serves many churches; absent counts as true. */
  isMultiTenant?: boolean;
  /** Capability level, an integer as text; absent counts as 0. */
  shellCapabilityVersion?: string;
  /** Downloaded bundles bring their images. Otherwise an iPhone looks for them in vain. */
  hasImagesInBundles?: boolean;

  /** Name of the bundle that runs at the next start; empty where only the built-in one can run. */
  currentBundleAsync(): Promise<string>;
  /** Rejects with an error that carries `attributes` and `metrics` too. */
  installBundleAsync(url: string, version: string): Promise<DownloadReport>;
  /** That bundle runs at the next start. */
  markBundleAsCurrent(version: string): void;
  /** Restarts now, with that bundle. */
  reloadBundle(version: string): void;
  /** Called before the first render: a bundle that never gets to `validateBundle` is broken. */
  invalidateBundle(): void;
  validateBundle(): void;
}
