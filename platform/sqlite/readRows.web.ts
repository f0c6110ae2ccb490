// Reads rows in one round trip to the worker. expo-sqlite waits for the answer to each step of a statement, and every
// answer has to wait for the page, which is busy while a screen opens.
import type { SQLiteDatabase } from 'expo-sqlite';
import { noop } from '@/lib/noop';
import ExpoSQLite from '../../node_modules/expo-sqlite/build/ExpoSQLite';
import type { NativeStatement } from '../../node_modules/expo-sqlite/build/NativeStatement';
import { withoutBigInts } from './expoConnection';
import type { BoundValue } from './openFiles';
import type { Result, Row } from './types';

/** The statement must not change anything: if it gives no rows, the last step runs it a second time. */
export async function readRows(
  { nativeDatabase }: SQLiteDatabase,
  sql: string,
  values: BoundValue[],
): Promise<Result> {
  const statement: NativeStatement = new ExpoSQLite.NativeStatement();
  // The worker does these in order.
  const answers = Promise.all([
    nativeDatabase.prepareAsync(statement, sql),
    statement.runAsync(nativeDatabase, Object.fromEntries(values.entries()), {}, true),
    statement.getColumnNamesAsync(),
    statement.getAllAsync(nativeDatabase),
  ]);
  statement.finalizeAsync(nativeDatabase).catch(noop);
  const [, { firstRowValues }, columns, otherRows] = await answers;
  if (firstRowValues.length === 0) return { rows: [], changed: 0 };
  const rows: Row[] = [firstRowValues, ...otherRows].map(row =>
    Object.fromEntries(columns.map((column, index) => [column, row[index]])),
  );
  rows.forEach(withoutBigInts);
  return { rows, changed: 0 };
}
