// The phones' key-value store: a table in a SQLite database of its own.
import type { SQLiteDatabase } from 'expo-sqlite';
import { serializePromise } from '@/lib/async/serializePromise';
import type { Repairs } from '@/platform/sqlite/createRepairs';
import { phoneConnectionTo } from '@/platform/sqlite/expoConnection';
import { runOne } from '@/platform/sqlite/openFiles';
import type { Row } from '@/platform/sqlite/types';
import type { KeyValue } from './types';

/** In bytes. Only longer texts take more time to read than a trip to another thread, and the start reads many. */
export const longestShortText = 50_000;

/** As `expo-sqlite/kv-store` makes it, which has written the stores of older versions. */
const createTable = 'CREATE TABLE IF NOT EXISTS storage (key TEXT PRIMARY KEY NOT NULL, value TEXT)';

/** A length alone is known without reading the text. */
const selectShort = `
  SELECT octet_length(value) > ${longestShortText} AS isLong,
    CASE WHEN octet_length(value) <= ${longestShortText} THEN value END AS value
  FROM storage WHERE key = ?`;

const insert = `
  INSERT INTO storage (key, value) VALUES (?, ?)
  ON CONFLICT (key) DO UPDATE SET value = excluded.value`;

/** Its place in the documents folder: that of expo-sqlite. */
export const fileName = 'SQLite/ExpoSQLiteStorage';

const schema = async () => [{ statement: createTable, params: [] }];

/** Calls `open` once, and again after it has failed. */
export function storeIn(open: () => SQLiteDatabase, repairs: Repairs): KeyValue {
  let opened: SQLiteDatabase | undefined;

  async function getDatabase(): Promise<SQLiteDatabase> {
    if (opened) return opened;
    await repairs.finish(fileName);
    const database = open();
    try {
      // What is deleted would stay in the file, such as the profile of a user who has signed out.
      database.execSync('PRAGMA secure_delete = ON');
      database.execSync(createTable);
    } catch (error) {
      database.closeSync();
      throw error;
    }
    opened = database;
    return database;
  }

  async function close() {
    opened?.closeSync();
    opened = undefined;
  }

  const run = async (sql: string, ...values: string[]): Promise<Row[]> =>
    (await runOne(phoneConnectionTo(await getDatabase()), sql, values)).rows;

  async function read(key: string): Promise<unknown> {
    const found = (await getDatabase()).getFirstSync<Row>(selectShort, key);
    const row = found?.isLong ? (await run('SELECT value FROM storage WHERE key = ?', key))[0] : found;
    return row?.value ?? null;
  }

  // The JavaScript thread would stand still while it waits for a write on another one.
  const inOrder = serializePromise(async <Result>(work: () => Promise<Result>) => {
    try {
      return await work();
    } catch (error) {
      if (!(await repairs.repairAfter(error, fileName, schema, close))) throw error;
      return work();
    }
  });

  return {
    getItem: key => inOrder(() => read(key) as Promise<string | null>),
    setItem: (key, value) => inOrder(async () => void (await run(insert, key, [value].flat().join('')))),
    removeItem: key => inOrder(async () => void (await run('DELETE FROM storage WHERE key = ?', key))),
    keys: () => inOrder(async () => (await run('SELECT key FROM storage')).map(({ key }) => key as string)),
    clear: () => inOrder(async () => void (await run('DELETE FROM storage'))),
  };
}
