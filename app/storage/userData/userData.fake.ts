// Test setup: a phone with an empty user database.
import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { initUserData, resetUserDataMigration } from './initUserData';

export async function startWithoutUserData(): Promise<void> {
  fakeSqlite.restart();
  fakeFileSystem.reset();
  fakeCrash.reset();
  resetUserDataMigration();
  await initUserData();
}
