// The database of the user's own data: messages, polls, notes and filled-in blanks. It is created on the device.

import { SqlExecutor } from '@/app/storage/sqlite/SqlExecutor';
import type { StatementResult } from '@/app/storage/sqlite/SqliteDriver';
import type { BatchEntry, Value } from '@/platform/sqlite/types';
import { initUserData, userDataName } from './initUserData';

/** Every statement waits for the migrations, and gives no value when they could not be loaded. */
export class UserDataDatabase extends SqlExecutor {
  constructor() {
    super(userDataName());
  }

  override async executeSQL(sql: string, params?: Value[]): Promise<StatementResult> {
    return (await initUserData()) && super.executeSQL(sql, params);
  }

  override async executeBatchSQL(statements: BatchEntry[]): Promise<true | undefined> {
    return (await initUserData()) && super.executeBatchSQL(statements);
  }
}
