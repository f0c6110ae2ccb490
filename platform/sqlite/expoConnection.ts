// Adapts an expo-sqlite database to our connection type, on native and web.
import type { SQLiteDatabase } from 'expo-sqlite';
import type { Connection } from './openFiles';
import { isChange } from './sqlText';
import type { Row } from './types';

export function connectionTo(database: SQLiteDatabase): Connection {
  return {
    async prepare(sql) {
      const statement = await database.prepareAsync(sql);
      return {
        async run(values) {
          const result = await statement.executeAsync<Row>(values);
          const rows = await result.getAllAsync();
          rows.forEach(withoutBigInts);
          // The engine counts for the last change that has ended: a change that gives rows hasn't yet.
          return { rows, changed: isChange(sql) ? rows.length || result.changes : 0 };
        },
        // A statement that has failed fails here once more.
        release: () => statement.finalizeAsync().catch(() => {}),
      };
    },
    execute: sql => database.execAsync(sql),
    close: () => database.closeAsync(),
  };
}

/** In a browser very large numbers come as a type that can't be written as JSON. */
export function withoutBigInts(row: Row) {
  for (const column in row) {
    if (typeof row[column] === 'bigint') row[column] = Number(row[column]);
  }
}
