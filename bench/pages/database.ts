// Browser side of the database benchmark: reads a list of 8,000 talks through the DAOs and with raw SQL.
import { deserializeDatabaseAsync } from 'expo-sqlite';
import { ContainerChildrenDao } from '@/app/storage/content/ContainerChildrenDao';
import { installContent, timed } from '@/bench/support/inPage';
import { sqlite } from '@/platform/sqlite';
import type { Row } from '@/platform/sqlite/types';

/**
 * Pairs reads through the app's storage layer with the barest equivalents, on the same database
 * file. The content has to be installed first, and findMiddle has to run before the reads of a
 * single item or from the middle, which use what it stored. Row counts are checked inside the
 * timed work, so that a failed or empty query can't pass for a fast one.
 */
const dao = new ContainerChildrenDao();
const readItem = 'SELECT name FROM items WHERE uuid = ?';
const pageSize = 100;

let item: string;
let middle: number;

/**
 * The DAO may also return true or undefined in place of rows, which fails here like a wrong count.
 */
function expectRows(rows: Row[] | object[] | true | undefined, count: number) {
  if (!Array.isArray(rows) || rows.length !== count) throw new Error(`There should be ${count} rows`);
}

export const install = () => installContent('/content/bench');

export const openAndReadTabs = () =>
  timed(async () => {
    const tabs = await dao.getRoots();
    if (tabs.length === 0) throw new Error('There should be tabs');
  });

/** The least that it takes: the same file, given to the engine as it is. */
export const openBare = () =>
  timed(async () => {
    // Finding and reading the file belongs to the measured time, because opening the content
    // through the app includes that as well.
    const documents = await (await navigator.storage.getDirectory()).getDirectoryHandle('documents');
    const file = await (await documents.getFileHandle('platform.sqlite')).getFile();
    const database = await deserializeDatabaseAsync(file as unknown as Uint8Array);
    expectRows(await database.getAllAsync("SELECT child FROM container_children WHERE parent = '*'"), 1);
  });

export async function findMiddle() {
  // Skips 4,000 rows, so the item found is the 4,001st of the long list. Its position is stored
  // too, because the paged read starts from a position and not from a count of rows.
  const { rows } = await (await sqlite.open('platform.sqlite')).run(
    'SELECT child, position FROM container_children WHERE parent = ? ORDER BY position LIMIT 1 OFFSET 4000',
    ['long'],
  );
  item = String(rows[0]?.child);
  middle = Number(rows[0]?.position);
}

export const executeSQL = () => timed(async () => expectRows(await dao.executeSQL(readItem, [item]), 1), 100);

/**
 * The database is opened before the clock starts, so that only the queries are timed.
 */
export async function runBare() {
  const content = await sqlite.open('platform.sqlite');
  return timed(async () => expectRows((await content.run(readItem, [item])).rows, 1), 100);
}

export const readFromMiddle = () =>
  timed(async () =>
    expectRows(await dao.getChildrenByPositionWithLimit('long', undefined, middle, pageSize), pageSize),
  );

/**
 * The short list holds exactly as many rows as a page from the long one, so both reads return 100
 * rows and differ in how they find them.
 */
export const readShortList = () => timed(async () => expectRows(await dao.getChildren('short'), pageSize));
