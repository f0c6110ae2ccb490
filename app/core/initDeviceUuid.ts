// Creates the device id that the services know this phone by. Generated once and never replaced.
import { keyValue, setItemInStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { newUuid } from '@/platform/uuid';

/** After a failed read the phone has no id for this run: a new one would take the place of its own. */
export async function initDeviceUuid(): Promise<string | null> {
  try {
    const stored = await keyValue.getItem(Storage.DEVICE_UUID);
    if (stored) return stored;
  } catch (error) {
    console.warn('The id of this phone could not be read', error);
    return null;
  }
  const made = newUuid();
  setItemInStorage(Storage.DEVICE_UUID, made);
  return made;
}
