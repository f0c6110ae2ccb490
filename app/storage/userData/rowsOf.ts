import type { StatementResult } from '@/app/storage/sqlite/SqliteDriver';

/** What a query has found, by the columns that this file's own tables have; nothing after a failure. */
export const rowsOf = <Row>(result: StatementResult): Row[] | undefined =>
  Array.isArray(result) ? (result as Row[]) : undefined;
