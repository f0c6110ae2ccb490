// The engine of the phone and of the browser.
import type { SQLiteDatabase } from 'expo-sqlite';
import { isChange } from './isChange';
import type { Connection } from './openFiles';
import type { Row } from './types';

export async function connectionTo(database: SQLiteDatabase, readOnly = false): Promise<Connection> {
  if (readOnly) await database.execAsync('PRAGMA query_only = 1');
  return {
    async prepare(sql) {
      const statement = await database.prepareAsync(sql);
      return {
        async run(values) {
          const result = await statement.executeAsync<Row>(values);
          // The engine tells the changes of the last statement that made some.
          return { rows: await result.getAllAsync(), changed: isChange(sql) ? result.changes : 0 };
        },
        release: () => statement.finalizeAsync(),
      };
    },
    execute: sql => database.execAsync(sql),
    close: () => database.closeAsync(),
  };
}
