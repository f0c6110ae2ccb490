// Deletes what the app has stored on the phone, except the content database and the script bundles.
import { deleteAllAudioFiles } from '@/app/media/downloads/audioFiles';
import { UserDataDatabase } from '@/app/storage/userData/UserDataDatabase';
import { alert } from '@/platform/alert';
import { keyValue } from '@/platform/keyValue';
import { runtime } from '@/platform/runtime';
import { stopSaving } from '@/platform/savedState';

export class ClearableUserDataDatabase extends UserDataDatabase {
  /** A table that can't be dropped doesn't keep the others. */
  async dropAllTables(): Promise<void> {
    const tables = await this.executeSQL("SELECT name FROM sqlite_master WHERE type = 'table'");
    if (!Array.isArray(tables)) throw new Error("The user's tables can't be listed");
    const left: unknown[] = [];
    for (const { name } of tables) {
      // SQLite's own tables can't be dropped.
      if (String(name).startsWith('sqlite_')) continue;
      if (!(await this.executeSQL(`DROP TABLE "${name}"`))) left.push(name);
    }
    if (left.length > 0) throw new Error(`These tables can't be dropped: ${left.join(', ')}`);
  }
}

async function clearData(): Promise<void> {
  try {
    // The running app would write its state back, sign-in included.
    await stopSaving();
    await keyValue.clear();
    await new ClearableUserDataDatabase().dropAllTables();
    await deleteAllAudioFiles();
    runtime.restart();
  } catch (error) {
    console.warn('The data could not be cleared', error);
    const button = { text: 'Restart', onPress: runtime.restart };
    alert('Data could not be cleared', undefined, [button], { cancelable: false });
  }
}

export const askToClearData = () =>
  alert(
    'Clear Data',
    'Are you sure to clear all data? \nThe script bundle and the content database are not reset.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Clear Data', style: 'destructive', onPress: () => void clearData() },
    ],
  );
