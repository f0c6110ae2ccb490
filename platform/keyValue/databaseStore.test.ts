import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Database from 'better-sqlite3';
import type { SQLiteDatabase } from 'expo-sqlite';
import { longestShortText, storeIn } from './databaseStore';

const folder = mkdtempSync(join(tmpdir(), 'keyValue-'));
const path = join(folder, 'store');
let engine: Database.Database;
/** How many statements run on another thread. */
let running = 0;
let failure: Error | undefined;

/** The parts of an expo-sqlite database that the store uses, on a real one. */
function open(): SQLiteDatabase {
  const here = <Result>(work: () => Result) => {
    if (running) throw new Error('The JavaScript thread stands still');
    if (failure) throw failure;
    return work();
  };
  here(() => {
    engine = new Database(path);
  });
  return {
    execSync: (sql: string) => here(() => engine.exec(sql)),
    getFirstSync: (sql: string, value: string) =>
      here(() => {
        const row = engine.prepare<string[], { value: string | null }>(sql).get(value);
        expect(Buffer.byteLength(row?.value ?? '')).toBeLessThanOrEqual(longestShortText);
        return row ?? null;
      }),
    prepareSync: (sql: string) =>
      here(() => {
        const statement = engine.prepare(sql);
        return {
          async executeAsync(values: string[]) {
            running++;
            await new Promise(setImmediate);
            running--;
            const rows = statement.reader ? statement.all(values) : [];
            if (!statement.reader) statement.run(values);
            return { changes: 0, getAllAsync: async () => rows };
          },
          finalizeSync: () => here(() => {}),
        };
      }),
  } as unknown as SQLiteDatabase;
}

afterEach(() => engine.close());
afterAll(() => rmSync(folder, { recursive: true }));

test('texts of any length come back at once and at the next start', async () => {
  const store = storeIn(open);
  const texts = ['', 'Grüße 😀', 'a'.repeat(longestShortText), 'é'.repeat(longestShortText)];
  const keys = texts.map((_, index) => `${index}`);
  const readAll = (from = store) => Promise.all(keys.map(key => from.getItem(key)));

  expect(await readAll()).toEqual(texts.map(() => null));
  for (const [index, text] of texts.entries()) {
    store.setItem(keys[index]!, 'older');
    store.setItem(keys[index]!, [text.slice(0, 9), text.slice(9)]);
  }
  expect(await readAll()).toEqual(texts);
  engine.close();
  const next = storeIn(open);
  expect(await readAll(next)).toEqual(texts);
  expect(await next.keys()).toEqual(keys);

  next.removeItem('0');
  expect(await next.getItem('0')).toBeNull();
  next.clear();
  expect(await next.keys()).toEqual([]);
});

test('after a failure each call tries again', async () => {
  const store = storeIn(open);
  failure = new Error('The disk is full');
  await expect(store.getItem('key')).rejects.toBe(failure);
  await expect(store.setItem('key', 'lost')).rejects.toBe(failure);
  failure = undefined;
  await store.setItem('key', 'kept');
  failure = new Error('disk I/O error');
  await expect(store.getItem('key')).rejects.toBe(failure);
  failure = undefined;
  expect(await store.getItem('key')).toBe('kept');
});
