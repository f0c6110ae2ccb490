// The browser's engine lives in a worker. Content is a plain file, opened in memory: it is read, never written, and
// copying it into a stored database would take seconds. All other databases are stored.
import type { SQLiteDatabase } from 'expo-sqlite';
import { FileSystem } from '../files';
import { folders } from '../files/folders';
import { serializePromise } from '../serializePromise';
import { connectionTo } from './expoConnection';
import { waitForFreeFiles } from './freeFiles';
import { openFiles } from './openFiles';

type Engine = typeof import('expo-sqlite');

let engine: Engine | undefined;

/** The engine is loaded when a database is first opened. */
async function startEngine(): Promise<Engine> {
  const [loaded] = await Promise.all([import('expo-sqlite'), waitForFreeFiles()]);
  return loaded;
}

const isContent = (name: string) => /\.sqlite(\.part)?$/.test(name);

const missing = (name: string) => new Error(`There is no file ${name}`);

// While the engine is starting it can't be asked for a second file.
const open = serializePromise(async (name: string, readOnly: boolean): Promise<SQLiteDatabase> => {
  engine ??= await startEngine();
  return isContent(name) ? openContent(engine, name, readOnly) : openStored(engine, name, readOnly);
});

async function openContent(engine: Engine, name: string, readOnly: boolean) {
  const path = `${FileSystem.documentsFolder}/${name}`;
  if (!(await folders.exists(path))) {
    if (readOnly) throw missing(name);
    return engine.openDatabaseAsync(':memory:', { useNewConnection: true });
  }
  const bytes = await folders.read(path);
  // A file that says it has a log beside it can't be opened from memory.
  if (bytes.length > 19) bytes.fill(1, 18, 20);
  return engine.deserializeDatabaseAsync(bytes);
}

async function openStored(engine: Engine, name: string, readOnly: boolean) {
  const database = await engine.openDatabaseAsync(name, { useNewConnection: true });
  if (!readOnly) return database;
  const pages = await database.getFirstAsync<{ page_count: number }>('PRAGMA page_count');
  if (pages?.page_count) return database;
  // The engine has just made it.
  await database.closeAsync();
  await engine.deleteDatabaseAsync(name);
  throw missing(name);
}

export const sqlite = openFiles(async (name, { readOnly = false }) =>
  // A database that was opened from memory breaks when it is written.
  connectionTo(await open(name, readOnly), readOnly || isContent(name)),
);
