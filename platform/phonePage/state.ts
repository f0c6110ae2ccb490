// What the page around the app knows of its phone. The app's twins read it; alone, they play these defaults.
import type { Attribution } from '../attribution/types';

export interface PhoneState {
  os: 'android' | 'ios';
  /** Name of the environment file; absent: the one that the web app was built with. */
  build?: string;
  capability: string;
  isMultiTenant: boolean;
  launchArgs: Record<string, string>;

  isOnline: boolean;
  isInForeground: boolean;
  /** Folder names of the services that the phone refuses to the app. */
  refused: string[];
  /** An older shell knows nothing of pending messages. */
  hasPendingMessages: boolean;
  pending: string[];
  attribution: Attribution;

  /** What the app has changed about its phone; gone when it is erased. */
  left: {
    /** Name of the bundle for the next start; absent: the built-in one. */
    bundle?: string;
    badge: number;
    icon: string | null;
    isKeptAwake: boolean;
    userDefaults: Record<string, string>;
  };
}

export const initialState: PhoneState = {
  os: 'android',
  capability: '21',
  isMultiTenant: true,
  launchArgs: {},
  isOnline: true,
  isInForeground: true,
  refused: [],
  hasPendingMessages: true,
  pending: [],
  attribution: { reason: 'NoMatch' },
  left: { badge: 0, icon: null, isKeptAwake: false, userDefaults: {} },
};
