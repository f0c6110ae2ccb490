// Native implementation of SQLite, on files in the app's documents folder.
import { openDatabaseAsync } from 'expo-sqlite';
import { FileSystem } from '@/platform/files';
import { createRepairs, databasesIn } from './createRepairs';
import { phoneConnectionTo } from './expoConnection';
import { type Connection, openFiles } from './openFiles';
import { withWholeNumbers } from './sqlText';
import type { OpenOptions } from './types';

async function connect(name: string, { readOnly }: OpenOptions = {}): Promise<Connection> {
  const folder = FileSystem.documentsFolder;
  // The engine makes what is missing, and can't be told not to write.
  if (readOnly && !(await FileSystem.exists(`${folder}/${name}`)))
    throw new Error(`There is no file ${name}`);
  const database = await openDatabaseAsync(name, { useNewConnection: true }, folder);
  if (readOnly) await database.execAsync('PRAGMA query_only = 1');
  // An iPhone binds every number with a decimal point.
  return { ...phoneConnectionTo(database), phrase: withWholeNumbers };
}

export const repairs = createRepairs(connect, databasesIn(FileSystem));

export const sqlite = openFiles(connect, repairs);
