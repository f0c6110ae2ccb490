// Checks that a downloaded file is a valid content database.
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { sqlite } from '@/platform/sqlite';
import type { SqliteFile } from '@/platform/sqlite/types';

const refuse = (error: unknown, what: string) => {
  sendManualRaygun(error);
  console.error(what);
  return false;
};

/** It is, when it opens and the two tables can be read that every church has. */
export async function validateTempDatabase(name = 'temp.sqlite'): Promise<boolean> {
  let file: SqliteFile;
  try {
    file = await sqlite.open(name, { readOnly: true });
  } catch (error) {
    return refuse(error, 'Error opening temp database');
  }
  try {
    await file.run('SELECT * FROM settings');
    await file.run('SELECT * FROM campus');
    return true;
  } catch (error) {
    return refuse(error, 'Error validating temp database');
  } finally {
    await file.close();
  }
}
