// Detects a damaged content file.
import type { SqliteFile } from '@/platform/sqlite/types';

/**
 * Rejects unless the tables behind the first screen can be read. With `shouldScan`, SQLite also checks every page,
 * on its own thread; that takes longer for a larger church, so keep it out of start-up.
 */
export async function checkContentFile(file: SqliteFile, shouldScan: boolean): Promise<void> {
  await file.run('SELECT * FROM settings');
  await file.run('SELECT * FROM campus');
  await file.run('SELECT * FROM containers LIMIT 1');
  await file.run('SELECT * FROM container_children LIMIT 1');
  if (!shouldScan) return;
  const { rows } = await file.run('PRAGMA quick_check(1)');
  const verdict = rows[0]?.quick_check;
  if (verdict !== 'ok') throw new Error(`The content file is damaged: ${verdict}`);
}
