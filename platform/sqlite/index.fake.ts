// Fake SQLite for tests: real databases, in the folder of the fake `platform/files`.
import Database from 'better-sqlite3';
import { FileSystem } from '@/platform/files';
import { createRepairs, databasesIn, type Repairs } from './createRepairs';
import { type Connection, openFiles } from './openFiles';
import { isChange, withWholeNumbers } from './sqlText';
import type { OpenOptions, Row, Sqlite } from './types';

const connections = new Set<Database.Database>();
let stopsAfter = Number.POSITIVE_INFINITY;
let onStopped = () => {};

export const fakeSqlite = {
  /** Calls that fail from now on, each with its error. */
  failing: {} as { open?: Error; run?: Error; close?: Error },
  /** The statements that ran since the last `restart`; a batch has two more, "BEGIN" and "COMMIT". */
  ran: [] as string[],
  /**
   * Simulates the app being killed right after so many more statements: what wasn't committed is gone, and no call is
   * answered any more. Resolves when that has happened; `restart` comes next.
   */
  stopAfter(statements: number): Promise<void> {
    stopsAfter = fakeSqlite.ran.length + statements;
    return new Promise(resolve => {
      onStopped = resolve;
    });
  },
  /** A new start of the app: no file is open, and all stay as they are. */
  restart() {
    endConnections();
    stopsAfter = Number.POSITIVE_INFINITY;
    fakeSqlite.failing = {};
    fakeSqlite.ran = [];
    currentRepairs = createRepairs(connect, databasesIn(FileSystem));
    files = openFiles(connect, currentRepairs);
  },
};

let currentRepairs = createRepairs(connect, databasesIn(FileSystem));
let files = openFiles(connect, currentRepairs);

export const repairs: Repairs = {
  finish: name => currentRepairs.finish(name),
  repairAfter: (...call) => currentRepairs.repairAfter(...call),
};

export const sqlite: Sqlite = {
  open: (name, options) => files.open(name, options),
  close: name => files.close(name),
};

const never = new Promise<never>(() => {});
const hasStopped = () => fakeSqlite.ran.length >= stopsAfter;

function endConnections() {
  for (const connection of connections) connection.close();
  connections.clear();
}

async function connect(name: string, { readOnly = false }: OpenOptions = {}): Promise<Connection> {
  if (hasStopped()) return never;
  if (fakeSqlite.failing.open) throw fakeSqlite.failing.open;
  const exists = await FileSystem.exists(FileSystem.documentsFolder);
  if (!exists) await FileSystem.makeFolder(FileSystem.documentsFolder);
  const database = new Database(`${FileSystem.documentsFolder}/${name}`, { fileMustExist: readOnly });
  connections.add(database);
  // Phones let PRAGMA writable_schema take effect.
  database.unsafeMode();
  withoutWaitingForTheDisk(database);
  if (readOnly) database.pragma('query_only = 1');

  async function simulate<Result>(sql: string, work: () => Result): Promise<Result> {
    if (hasStopped()) return never;
    if (fakeSqlite.failing.run) throw fakeSqlite.failing.run;
    const result = work();
    fakeSqlite.ran.push(sql);
    if (!hasStopped()) return result;
    endConnections();
    onStopped();
    return never;
  }

  return {
    phrase: withWholeNumbers,
    async prepare(sql) {
      if (hasStopped()) return never;
      const statement = database.prepare(sql);
      return {
        run: values =>
          simulate(sql, () => {
            if (!statement.reader) return { rows: [], changed: statement.run(values).changes };
            const rows = statement.all(values) as Row[];
            return { rows, changed: isChange(sql) ? rows.length : 0 };
          }),
        release: async () => {},
      };
    },
    execute: sql => simulate(sql, () => void database.exec(sql)),
    async close() {
      if (hasStopped()) return never;
      if (fakeSqlite.failing.close) throw fakeSqlite.failing.close;
      database.close();
      connections.delete(database);
    },
  };
}

function withoutWaitingForTheDisk(database: Database.Database) {
  try {
    database.pragma('synchronous = OFF');
  } catch {
    // No database: its first statement says so.
  }
}
