// What started the app: a link, a notification, or its icon.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Any, Phone, Settings } from '@/phones/types';
import { openStored } from './stored';

export interface Launch {
  link?: string;
  /** The payload of a push whose notification was pressed. */
  push?: Record<string, Any>;
}

const name = 'launch';

/** For the next start, while the app is closed. */
export function prepareLaunch(settings: Settings, launch: Launch): void {
  const stored = openStored<Launch>(settings, name, {});
  stored.value = launch;
  stored.save();
}

const launches = new WeakMap<Phone, Launch>();

export function readLaunch(phone: Phone): Launch {
  const launch = launches.get(phone) ?? openStored<Launch>(phone, name, {}).value;
  launches.set(phone, launch);
  // Only this start is by it.
  rmSync(join(phone.folder, `${name}.json`), { force: true });
  return launch;
}
