// Test setup: a phone with a church's content installed.
import { writeFileSync } from 'node:fs';
import Database from 'better-sqlite3';
import { tableSchemaCache } from '@/app/storage/sqlite/tableSchemaCache';
import { fakeCrash } from '@/platform/crash/index.fake';
import { FileSystem } from '@/platform/files';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';

export function startWithContent(file: Buffer): void {
  fakeSqlite.restart();
  fakeFileSystem.reset();
  fakeCrash.reset();
  tableSchemaCache.resetSchema();
  writeFileSync(`${FileSystem.documentsFolder}/platform.sqlite`, file);
}

/** Overwrites the first page of a table or index, as a faulty disk or proxy would. */
export function damageTable(file: Buffer, table: string): Buffer {
  const database = new Database(file);
  const page = database.prepare('SELECT rootpage FROM sqlite_master WHERE name = ?').pluck().get(table);
  const pageSize = Number(database.pragma('page_size', { simple: true }));
  database.close();
  return Buffer.from(file).fill(0xff, (Number(page) - 1) * pageSize, Number(page) * pageSize);
}
