// Runs in the browser: a church with 8,000 talks in one list, read as the app reads it and with bare statements.
import { deserializeDatabaseAsync } from 'expo-sqlite';
import { ContainerChildrenDao } from '../app/storage/content/ContainerChildrenDao';
import { FileSystem } from '../platform/files';
import { sqlite } from '../platform/sqlite';
import type { Row } from '../platform/sqlite/types';

const dao = new ContainerChildrenDao();
const readItem = 'SELECT name FROM items WHERE uuid = ?';
const pageSize = 100;

let item: string;
let middle: number;

async function timed(act: () => Promise<unknown>): Promise<number> {
  const begun = performance.now();
  await act();
  return performance.now() - begun;
}

const repeated = (act: () => Promise<unknown>) =>
  timed(async () => {
    for (let time = 0; time < 100; time++) await act();
  });

function expectRows(rows: Row[] | object[] | true | undefined, count: number) {
  if (!Array.isArray(rows) || rows.length !== count) throw new Error(`There should be ${count} rows`);
}

export async function install() {
  await FileSystem.loadDatabaseFromURL('/content/bench');
  await FileSystem.stageDownloadedDatabase();
  await FileSystem.makeTemporaryDatabaseActive();
}

export const openAndReadTabs = () =>
  timed(async () => {
    const tabs = await dao.getRoots();
    if (tabs.length === 0) throw new Error('There should be tabs');
  });

/** The least that it takes: the same file, given to the engine as it is. */
export const openBare = () =>
  timed(async () => {
    const documents = await (await navigator.storage.getDirectory()).getDirectoryHandle('documents');
    const file = await (await documents.getFileHandle('platform.sqlite')).getFile();
    const database = await deserializeDatabaseAsync(new Uint8Array(await file.arrayBuffer()));
    expectRows(await database.getAllAsync("SELECT child FROM container_children WHERE parent = '*'"), 1);
  });

export async function findMiddle() {
  const { rows } = await (await sqlite.open('platform.sqlite')).run(
    'SELECT child, position FROM container_children WHERE parent = ? ORDER BY position LIMIT 1 OFFSET 4000',
    ['long list'],
  );
  item = String(rows[0]?.child);
  middle = Number(rows[0]?.position);
}

export const executeSQL = () => repeated(async () => expectRows(await dao.executeSQL(readItem, [item]), 1));

export async function runBare() {
  const content = await sqlite.open('platform.sqlite');
  return repeated(async () => expectRows((await content.run(readItem, [item])).rows, 1));
}

export const readFromMiddle = () =>
  timed(async () =>
    expectRows(await dao.getChildrenByPositionWithLimit('long list', undefined, middle, pageSize), pageSize),
  );

export const readShortList = () =>
  timed(async () => expectRows(await dao.getChildren('short list'), pageSize));
