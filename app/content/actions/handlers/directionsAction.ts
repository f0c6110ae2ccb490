// Opens the system's maps with the route from the phone's position to the property's place.
import type { ActionRecord } from '@/app/content/actions/actionRecord';
import { featureFlags } from '@/app/core/config/flags';
import { locationService } from '@/app/services/device/locationService';
import { Permissions, requireAndroidRuntimePermissions } from '@/app/services/device/permissions';
import { readPrintable, readText } from '@/app/storage/content/readJson';
import { alert } from '@/platform/alert';
import { DeviceUtil } from '@/platform/device';
import { links } from '@/platform/links';
import { locationPermission } from '@/platform/permissions/names';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position/types';

const mapsUrls = { ios: 'https://maps.apple.com/', android: 'https://maps.google.com/maps' };

const showLocationUnavailable = () =>
  alert(
    'Location Unavailable',
    'We are unable to access your current location. Please check your device settings and try again',
  );

async function requestPermission(): Promise<boolean> {
  if (featureFlags.ANDROID_12_UPGRADE()) return (await position.askForPermission()) === 'granted';
  return !requireAndroidRuntimePermissions() || Permissions.grantPermissions(locationPermission);
}

const readCoordinate = (value: unknown) => (typeof value === 'number' ? value : readText(value));

function formatDestination({ latitude, longitude, street, city, state, zip }: ActionRecord): string {
  const coordinates = [latitude, longitude].map(readCoordinate);
  if (coordinates.every(Boolean)) return coordinates.map(it => encodeURIComponent(String(it))).join(',');
  return encodeURIComponent([street, city, state, zip].filter(readPrintable).join(' ')).replaceAll(
    '%20',
    '+',
  );
}

export async function directionsAction(record: ActionRecord) {
  try {
    const destination = formatDestination(record);
    if (!destination) return;
    if (!(await requestPermission())) return showLocationUnavailable();

    const openRoute = ({ coords: { latitude, longitude } }: Position) =>
      links
        .open(`${mapsUrls[DeviceUtil.os]}?saddr=${latitude},${longitude}&daddr=${destination}`)
        // Not logged with its cause, which would contain the user's position.
        .catch(() => console.warn("The maps couldn't be opened"));
    await locationService.getCurrentPosition(openRoute, showLocationUnavailable);
  } catch (error) {
    console.warn("The directions couldn't be prepared", error);
    showLocationUnavailable();
  }
}
