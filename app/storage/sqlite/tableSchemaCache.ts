import type { Row } from '@/platform/sqlite/types';

const tables = new Map<string, Row[]>();

/** Cache of the content tables' schemas: each table's column descriptions. */
export const tableSchemaCache = {
  resetSchema: () => tables.clear(),
  addTableSchema: (table: string, columns: Row[]) => void tables.set(table, columns),
  getSchema: (): ReadonlyMap<string, Row[]> => tables,
  getTableSchema: (table: string) => tables.get(table),
  hasColumn: (table: string, column: string) =>
    tables.get(table)?.some(({ name }) => name === column) ?? false,
};
