// Writes a church's content file, the database that the app downloads.
import Database from 'better-sqlite3';
import { DateTime } from 'luxon';
import { rowsOf } from './rows';
import type { Church } from './source';
import { indices, type Rows, type Table, tableNames, tables } from './tables';

export interface ContentFileOptions {
  /** What the content takes for the present. */
  now: Date;
  /** The version that the file names as its own. */
  version?: string;
  /** Put in front of the addresses of pictures and recordings. */
  origin?: string;
  /** Where 'Sunday 10:00' is meant; the computer's own zone, unless told. */
  timeZone?: string;
  /** Tables, or columns as 'containers.giving_link', that older files lack. */
  without?: string[];
  /** Changes the rows before they are written, for files that are damaged or odd. */
  change?: (rows: Rows) => void;
}

export function contentFile(church: Church, options: ContentFileOptions): Buffer {
  const { now, version = '1', origin, timeZone = 'local', without = [], change } = options;
  const rows = rowsOf(church, { now: DateTime.fromJSDate(now).setZone(timeZone), version, origin });
  change?.(rows);

  const db = new Database(':memory:');
  try {
    for (const table of tableNames) {
      if (!without.includes(table)) fill(db, table, rows[table], without);
    }
    for (const [table, ...columns] of indices) {
      if ([table, ...columns.map(column => `${table}.${column}`)].some(name => without.includes(name)))
        continue;
      db.exec(`create index "${[table, ...columns].join('_')}" on "${table}" (${columns.join(', ')})`);
    }
    return db.serialize();
  } finally {
    db.close();
  }
}

function fill(db: Database.Database, table: Table, rows: Rows[Table], without: string[]) {
  const columns = Object.entries(tables[table]).filter(([name]) => !without.includes(`${table}.${name}`));
  db.exec(`create table "${table}" (${columns.map(column => column.join(' ')).join(', ')})`);
  const names = columns.map(([name]) => name);
  const insert = db.prepare(`insert into "${table}" values (${names.map(() => '?').join(', ')})`);
  db.transaction(() => {
    for (const row of rows) insert.run(names.map(name => row[name] ?? null));
  })();
}
