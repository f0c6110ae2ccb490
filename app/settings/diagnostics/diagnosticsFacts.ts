// What "About this app" tells about the phone, the versions and the permissions.
import { featureFlags } from '@/app/core/config/flags';
import type { Settings } from '@/app/design/church/settings';
import { locationService } from '@/app/services/device/locationService';
import { Permissions, requireAndroidRuntimePermissions } from '@/app/services/device/permissions';
import { getDatabaseVersion, readAppVersion } from '@/app/settings/versionFacts';
import { DeviceUtil } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { locationPermission } from '@/platform/permissions/names';
import { position } from '@/platform/position';
import { Shell } from '@/platform/shell';

/**
 * The header doubles as the list's key and as the label in copied text, so it must be unique among
 * the rows.
 */
export interface DiagnosticsRow {
  header: string;
  text: string;
}

const unavailable = 'Unavailable';

/**
 * Accepts any value and looks at its truthiness alone. A push token can be passed in, and the row
 * tells that there is one without showing it.
 */
const availability = (isAvailable: unknown) => (isAvailable ? 'Available' : unavailable);

function describeDevice(): string {
  const { os, osVersion, name, systemVersion } = DeviceUtil;
  return os === 'android' ? `Android ${osVersion}` : `${name} running ${os} ${systemVersion}`;
}

/**
 * Compares the running bundle with the one that the shell reports asynchronously. An empty answer
 * counts as no update. With "A" running and "B" reported the text is "A (update to B available on
 * restart)"; with "A" for both it is just "A".
 */
async function describeBundle(): Promise<string> {
  const { currentBundle } = Shell;
  const next = (await Shell.currentBundleAsync()) || currentBundle;
  return next === currentBundle ? next : `${currentBundle} (update to ${next} available on restart)`;
}

/** A look-up that fails reads "Unavailable", and the others still show. */
export function readFacts(settings: Settings): Promise<DiagnosticsRow[]> {
  // The order here is the order on the screen, since Promise.all keeps it however long each
  // look-up takes.
  const lookUps: Record<string, () => string | Promise<string>> = {
    'Device UUID': async () => (await keyValue.getItem(Storage.DEVICE_UUID)) || unavailable,
    'Device Details': describeDevice,
    Notifications: async () => availability(await keyValue.getItem(Storage.PUSH_TOKEN)),
    'App Version': async () => (await readAppVersion()) || '-',
    'Bundle Version': describeBundle,
    'Shell Version': () => Shell.shellVersion || '-',
    'Shell Capability Version': () => Shell.shellCapabilityVersion || '-',
    'Database Version': () => getDatabaseVersion(settings),
  };
  return Promise.all(
    Object.entries(lookUps).map(async ([header, lookUp]) => {
      try {
        // The await has to stay inside the try: it catches rejected promises as well as errors
        // thrown directly, so one failure can't reject the whole Promise.all.
        return { header, text: await lookUp() };
      } catch (error) {
        console.warn(`"${header}" could not be read`, error);
        return { header, text: unavailable };
      }
    }),
  );
}

/** Never asks for the permission. Takes as long as the search for the position. */
export async function readLocationRow(): Promise<DiagnosticsRow> {
  const text = await canFindPosition().then(availability, () => unavailable);
  return { header: 'Location Services', text };
}

/**
 * Three ways to an answer. With the flag on, a permission other than granted ends it at once, and
 * otherwise a position is searched for. With the flag off, where Android's runtime permissions
 * apply, the permission alone decides. Elsewhere the search decides.
 */
async function canFindPosition(): Promise<boolean> {
  if (featureFlags.ANDROID_12_UPGRADE()) {
    if ((await position.permission()) !== 'granted') return false;
  } else if (requireAndroidRuntimePermissions()) {
    return Permissions.checkPermission(locationPermission);
  }
  // Turns the two callbacks into one answer: a failed search resolves to false and does not
  // reject.
  return new Promise(resolve => {
    void locationService.getCurrentPosition(
      () => resolve(true),
      () => resolve(false),
    );
  });
}
