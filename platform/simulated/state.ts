// State of the simulated phone. The simulator changes it; standalone, the app uses these defaults.
import type { ColorScheme, StatusBar } from '@/platform/appearance/types';
import type { Attribution } from '@/platform/attribution/types';
import type { StoredEntry } from '@/platform/calendar/storedCalendars';
import type { LockScreen } from '@/platform/mediaControls/types';
import type { OrientationName } from '@/platform/orientation/types';
import type { LaunchNotification } from '@/platform/push/types';

export interface PhoneState {
  os: 'android' | 'ios';
  /** Name of the environment file that the build was made for. */
  build: string;
  capability: string;
  isMultiTenant: boolean;
  /** Which of the church's content files came with the app. */
  shippedContent: string;
  launchArgs: Record<string, string>;

  /** How much larger than usual its owner wants texts. */
  textSize: number;
  /** Absent: as the computer has it. */
  scheme?: ColorScheme;

  /** The link that started the app; absent: its icon did. */
  launchLink?: string;
  /** The notification that did. */
  launchNotification?: LaunchNotification;

  isOnline: boolean;
  isInForeground: boolean;
  /** Its owner holds it sideways. */
  isTurned: boolean;
  isCasting: boolean;
  /** The AirPlay speaker that the sound goes to; absent: the phone's own. */
  airPlaySpeaker?: string;

  /** Folder names of the services that the phone refuses to the app. */
  refused: string[];
  /** What its owner has answered when the app asked for a permission; absent: not asked yet. */
  permissions: Record<string, boolean>;
  /** Where it is; absent: where this computer is. */
  place?: { latitude: number; longitude: number };
  /** An older shell knows nothing of pending messages. */
  knowsPendingMessages: boolean;
  attribution: Attribution;
  /** Where pushes find this phone; empty: the service has no token for it yet. */
  pushToken: string;

  /** What the app's stay has left on the phone; gone when the app is erased. */
  left: {
    /** Name of the bundle for the next start; absent: the built-in one. */
    bundle?: string;
    /** Names of the bundles that were downloaded. */
    installedBundles?: string[];
    badge: number;
    icon: string | null;
    isKeptAwake: boolean;
    statusBar?: StatusBar;
    /** Absent while nothing is shown there. */
    lockScreen?: LockScreen;
    /** Absent: portrait, in which the app starts. */
    orientationLock?: OrientationName | 'NONE';
    userDefaults: Record<string, string>;
    /** Uuids of messages that the app has not fetched yet. */
    pending: string[];
    calendarEntries?: StoredEntry[];
  };
}

export function getScreenOrientation({ isTurned, left }: PhoneState): OrientationName {
  const { orientationLock = 'PORTRAIT' } = left;
  if (orientationLock !== 'NONE') return orientationLock;
  return isTurned ? 'LANDSCAPE' : 'PORTRAIT';
}

export const initialState: PhoneState = {
  os: 'android',
  build: process.env.EXPO_PUBLIC_ENV_FILE ?? '.env.production',
  capability: '21',
  isMultiTenant: true,
  shippedContent: '1',
  launchArgs: {},
  textSize: 1,
  isOnline: true,
  isInForeground: true,
  isTurned: false,
  isCasting: false,
  refused: [],
  permissions: {},
  knowsPendingMessages: true,
  attribution: { reason: 'NoMatch' },
  pushToken: 'token-of-this-browser',
  left: { badge: 0, icon: null, isKeptAwake: false, userDefaults: {}, pending: [] },
};
