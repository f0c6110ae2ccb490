/** The push contract. A launch notification carries the message's uuid and its link. */
export interface LaunchNotification {
  launchNotification?: string;
  deep_link?: string;
}

/** Android's push service. On another phone each call does nothing but warn. */
export interface GcmRegistrationBridge {
  /** Starts the service. Rejects on a phone that has none. */
  initializeFcm(first: null, second: null): Promise<void>;
  /** Nothing when there is no token yet. */
  getGcmToken(): Promise<{ push_token?: string } | null>;
  /** Given once for each start. */
  getLaunchNotification(): Promise<LaunchNotification | null>;
}

/** What the owner of an iPhone allows notifications to do. */
export interface PushPermissions {
  alert: boolean;
  sound: boolean;
  badge: boolean;
}

/** An iPhone's push service. */
export interface IosPush {
  /** Never asks. */
  getPermissions(): Promise<PushPermissions>;
  /** Asks the owner when needed; gives what was granted. */
  requestPermissions(): Promise<PushPermissions>;
  /** The notification that started the app. The uuid of its message is its text. */
  getInitialNotification(): Promise<{
    message: string | { body?: string };
    data?: { deep_link?: string };
  } | null>;
  /** Gives the token as soon as there is one, and each that takes its place. */
  onToken(listener: (token: string) => void): () => void;
}
