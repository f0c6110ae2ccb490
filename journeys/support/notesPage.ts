// Test page that starts like the app and then writes notes continuously.
import { initDeviceUuid } from '@/app/core/initDeviceUuid';
import { SqlExecutor } from '@/app/storage/sqlite/SqlExecutor';
import { initUserData, userDataName } from '@/app/storage/userData/initUserData';
import { NotesUserData } from '@/app/storage/userData/NotesUserData';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import type { Row } from '@/platform/sqlite/types';

/** Starts no migration, so that the journey decides when that happens. */
const database = new SqlExecutor(userDataName());
const notes = new NotesUserData();

/** Gives the phone its name at the first start, and resolves with it when the database's engine is ready. */
export async function start(): Promise<string> {
  await initDeviceUuid();
  await database.executeSQL('PRAGMA user_version');
  const deviceId = await keyValue.getItem(Storage.DEVICE_UUID);
  if (!deviceId) throw new Error('The phone has no id');
  return deviceId;
}

export async function migrate(): Promise<number> {
  const begun = performance.now();
  await initUserData();
  return performance.now() - begun;
}

/** Tells of each note whose save has answered. */
export async function writeNotes(tell: (uuid: string) => unknown): Promise<never> {
  while (true) {
    const uuid = crypto.randomUUID();
    await notes.create({ uuid, text: '' });
    if (await notes.update({ uuid, text: `About ${uuid}` })) tell(uuid);
  }
}

async function read(sql: string): Promise<Row[]> {
  const rows = await database.executeSQL(sql);
  if (!Array.isArray(rows)) throw new Error(`No rows from ${sql}`);
  return rows;
}

export const readAll = async () => ({
  migrations: await read('SELECT migration_number FROM migrations_scheme'),
  stored: await read('SELECT uuid, note FROM sermon_note_user'),
});
