import type { StatementResult } from '@/app/storage/sqlite/SqliteDriver';

/** A query's rows, typed by the user database's own columns; empty after a failure. */
export const rowsOf = <Row>(result: StatementResult): Row[] | undefined =>
  Array.isArray(result) ? (result as Row[]) : undefined;
