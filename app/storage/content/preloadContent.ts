// Opens the stored church's content early, so that the database engine starts while the app's bundle loads.
import { getItemFromStorage } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { sqlite } from '@/platform/sqlite';
import { activeFile } from './contentFiles';

/**
 * Resolves once the opening has begun; the first statement then reuses the connection. Whoever replaces the file
 * closes it first with `sqlite.close`, which also covers an opening in progress.
 */
export async function preloadContent(): Promise<void> {
  if (!(await getItemFromStorage(Storage.ACTIVE_TENANT))) return;
  // The first statement tries again, and reports a failure that lasts.
  sqlite.open(activeFile).catch(error => console.warn("The content can't be opened early", error));
}
