// Two ways to detect a damaged content file: a quick one and a thorough one.
import type { SqliteFile } from '@/platform/sqlite/types';

/** Rejects unless the tables behind the first screen can be read. Takes the same time for any file size. */
export async function assertReadable(file: SqliteFile): Promise<void> {
  await file.run('SELECT * FROM settings');
  await file.run('SELECT * FROM campus');
  await file.run('SELECT * FROM containers LIMIT 1');
  await file.run('SELECT * FROM container_children LIMIT 1');
}

/** Rejects when any page is damaged. SQLite reads the whole file, on its own thread: keep this out of start-up. */
export async function assertIntact(file: SqliteFile): Promise<void> {
  const { rows } = await file.run('PRAGMA quick_check(1)');
  const verdict = rows[0]?.quick_check;
  if (verdict !== 'ok') throw new Error(`The content file is damaged: ${verdict}`);
}
