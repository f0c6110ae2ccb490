// Checks whether a downloaded file is usable as a church's content.
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';
import { sqlite } from '@/platform/sqlite';
import type { SqliteFile } from '@/platform/sqlite/types';
import { checkContentFile } from './checkContentFile';

const refuse = (error: unknown, what: string) => {
  sendManualRaygun(error);
  console.error(what);
  return false;
};

/** Checks the tables that every church has; `shouldScan` checks every page of the file as well. */
export async function validateTempDatabase(name: string, { shouldScan = false } = {}): Promise<boolean> {
  let file: SqliteFile;
  try {
    file = await sqlite.open(name, { readOnly: true });
  } catch (error) {
    return refuse(error, 'Error opening temp database');
  }
  try {
    await checkContentFile(file, shouldScan);
    return true;
  } catch (error) {
    return refuse(error, 'Error validating temp database');
  } finally {
    await file.close();
  }
}
