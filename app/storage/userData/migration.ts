// The type of a user-database migration, and helpers that detect whether one has already run.
import type { SqlExecutor } from '@/app/storage/sqlite/SqlExecutor';

export interface Migration {
  /** Year, month, day, hour, minute and second. Phones remember it, so it never changes. */
  timestamp: number;
  /** True once the change is in the file, also when an earlier start has made it and ended before noting it. */
  up(database: SqlExecutor): Promise<true | undefined>;
  /** Does nothing: a user's data only goes forward. */
  down(): Promise<void>;
}

/** The statements that are still needed, or nothing when the file can't tell. */
type Change = (database: SqlExecutor) => Promise<string[] | undefined>;

export function migration(timestamp: number, change: string[] | Change): Migration {
  return {
    timestamp,
    async up(database) {
      const statements = typeof change === 'function' ? await change(database) : change;
      return statements && database.executeBatchSQL(statements.map(statement => ({ statement, params: [] })));
    },
    down: async () => {},
  };
}

async function columnsOf(database: SqlExecutor, table: string): Promise<unknown[] | undefined> {
  const columns = await database.executeSQL(`PRAGMA table_info(${table})`);
  return Array.isArray(columns) ? columns.map(({ name }) => name) : undefined;
}

export function addColumns(table: string, columns: Record<string, string>): Change {
  return async database => {
    const present = await columnsOf(database, table);
    return (
      present &&
      Object.entries(columns)
        .filter(([name]) => !present.includes(name))
        .map(([name, type]) => `ALTER TABLE ${table} ADD COLUMN ${name} ${type}`)
    );
  };
}

/** Builds the table of filled-in blanks anew, with another name for the column that holds a blank's position. */
export function renameBlankOwner(from: string, to: string, former: string): Change {
  return async database => {
    const present = await columnsOf(database, 'blankify_item');
    if (present && !present.includes(from)) return [];
    return (
      present && [
        `ALTER TABLE blankify_item RENAME TO ${former}`,
        `CREATE TABLE IF NOT EXISTS blankify_item (
          id integer primary key, ${to} text, key text, value text, created_at datetime, updated_at datetime
        )`,
        `INSERT INTO blankify_item (id, ${to}, key, value, created_at, updated_at)
          SELECT id, ${from}, key, value, created_at, updated_at FROM ${former}`,
        `DROP TABLE ${former}`,
      ]
    );
  };
}
