// Test setup: a phone with a church's content installed.
import { writeFileSync } from 'node:fs';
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
