// The versions that "About this app" and the general settings show.
import type { Settings } from '@/app/design/church/settings';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';

export const readAppVersion = () => keyValue.getItem(Storage.APP_VERSION);

/** The version of the church's content; empty if its settings name none. */
export const getDatabaseVersion = (settings: Settings) =>
  String(settings.get('app.db_version.packaged') ?? '');
