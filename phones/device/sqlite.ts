// Real databases, below the phone's folder.
import * as fs from 'node:fs';
import { dirname, join } from 'node:path';
import Sqlite, { type Database, type Statement } from 'better-sqlite3';
import type { Any, Subject } from '@/phones/types';
import { toPath } from './paths';

/** Databases know no booleans. */
const toColumn = (value: Any) => {
  // True is stored as 1 and false as 0; better-sqlite3 refuses to bind a boolean.
  if (typeof value === 'boolean') return Number(value);
  // better-sqlite3 takes bytes as a Buffer, and it can't bind undefined, which therefore becomes
  // null.
  return ArrayBuffer.isView(value) || value instanceof ArrayBuffer
    ? Buffer.from(value as never)
    : (value ?? null);
};

/** As better-sqlite3 takes them: by position, or by their names without a prefix. */
function toParameters(values: object, blobs: object, isArray: boolean): unknown[] {
  // Bytes arrive apart from the other values but share their keys. Values {0: "a", 2: 5} and blobs
  // {1: bytes} make up the three parameters of one statement.
  const entries = Object.entries({ ...values, ...blobs });
  if (!entries.length) return [];
  if (!isArray) {
    return [
      Object.fromEntries(entries.map(([name, value]) => [name.replace(/^[:@$]/, ''), toColumn(value)])),
    ];
  }
  // Filled by number, so the order of the entries doesn't matter. The list is wrapped once more
  // because the caller spreads the result, and better-sqlite3 then gets one array. Named
  // parameters likewise arrive as one object: {":id": 7} becomes {id: 7}.
  const list: unknown[] = [];
  for (const [place, value] of entries) list[Number(place)] = toColumn(value);
  return [list];
}

/** The app gets its numbers as JavaScript's own, and bytes as such. */
const open = (path: string, data?: Uint8Array | null): Database =>
  // Phones let PRAGMA writable_schema take effect.
  (data ? new Sqlite(Buffer.from(data)) : new Sqlite(path === ':memory:' ? path : toPath(path))).unsafeMode();

/** A database that is open already is shared, unless a new connection is asked for. */
interface Connection {
  database: Database;
  path: string;
  /**
   * How many NativeDatabase objects hold this connection. It closes when the count reaches 0.
   */
  uses: number;
}

export const sqlite: Subject = ({ classes: { SharedObject }, folder }) => {
  const home = join(folder, 'files/SQLite');
  const connections = new Set<Connection>();
  // better-sqlite3 doesn't create missing folders, so this must run before a file is opened.
  const ensureFolder = (path: string) => void fs.mkdirSync(dirname(toPath(path)), { recursive: true });
  // Without `force`, this throws when there is no such file.
  const remove = (path: string) => fs.rmSync(toPath(path));

  class NativeDatabase extends SharedObject {
    #connection: Connection;

    constructor(path: string, options: Any = {}, data?: Uint8Array | null) {
      super();
      // A database in memory or one made from bytes gets a connection of its own. For the others,
      // paths are compared as they were written.
      const isShared = !options.useNewConnection && !data && path !== ':memory:';
      const known = isShared && [...connections].find(it => it.path === path);
      if (known) known.uses++;
      else if (path !== ':memory:') ensureFolder(path);
      this.#connection = known || { database: open(path, data), path, uses: 1 };
      connections.add(this.#connection);
    }
    static databaseOf = (it: NativeDatabase) => it.#connection.database;

    initSync() {}
    /**
     * The async forms do the same work as the sync ones before they return; the difference is that
     * an error rejects the promise.
     */
    async initAsync() {}
    isInTransactionSync() {
      return databaseOf(this).inTransaction;
    }
    async isInTransactionAsync() {
      return databaseOf(this).inTransaction;
    }
    closeSync() {
      close(this.#connection);
    }
    async closeAsync() {
      close(this.#connection);
    }
    execSync(source: string) {
      databaseOf(this).exec(source);
    }
    async execAsync(source: string) {
      databaseOf(this).exec(source);
    }
    prepareSync(statement: NativeStatement, source: string) {
      NativeStatement.prepare(statement, databaseOf(this), source);
    }
    async prepareAsync(statement: NativeStatement, source: string) {
      NativeStatement.prepare(statement, databaseOf(this), source);
    }
    /**
     * The bytes of the whole database. Given to the constructor as `data`, they open as a copy in
     * memory.
     */
    serializeSync() {
      return databaseOf(this).serialize();
    }
    async serializeAsync() {
      return databaseOf(this).serialize();
    }
  }
  // The methods above use this name. They run once the app has made an object, by which time it is
  // set.
  const { databaseOf } = NativeDatabase;

  function close(connection: Connection): void {
    // Opened twice, a path has 2 uses: the first close leaves 1 and returns here, the second goes
    // on to close the database.
    if (--connection.uses > 0) return;
    // Taken out of the set so that the next opening of this path doesn't find a closed database.
    connections.delete(connection);
    connection.database.close();
  }

  class NativeStatement extends SharedObject {
    /**
     * Set by `prepare`, which must come before a run or a question for column names.
     */
    #statement!: Statement<unknown[], unknown[]>;
    #rows: unknown[][] = [];
    #next = 0;

    static prepare(it: NativeStatement, database: Database, source: string) {
      it.#statement = database.prepare(source);
      // Rows come as arrays in the order of the columns, not as objects. better-sqlite3 allows
      // this just for statements that return rows.
      if (it.#statement.reader) it.#statement.raw(true);
    }
    #run(values: object, blobs: object, isArray: boolean) {
      const parameters = toParameters(values, blobs, isArray);
      // better-sqlite3 throws when `run` is used on a statement that returns rows, or `all` on one
      // that doesn't. An INSERT with RETURNING counts as a reader.
      if (!this.#statement.reader) {
        this.#rows = [];
        const { changes, lastInsertRowid } = this.#statement.run(...parameters);
        return { changes, lastInsertRowId: Number(lastInsertRowid), firstRowValues: [] };
      }
      // Reads the whole result at once; stepping then walks through this array. With rows A, B and
      // C, the result carries A, two steps give B and C, and the next gives null.
      this.#rows = this.#statement.all(...parameters);
      // The first row comes with the result.
      this.#next = 1;
      return { changes: 0, lastInsertRowId: 0, firstRowValues: this.#rows[0] ?? [] };
    }
    #step() {
      return this.#rows[this.#next++] ?? null;
    }
    #readRest() {
      // Leaves out the rows that were handed over already, including the first one, which came
      // with the run.
      const rest = this.#rows.slice(this.#next);
      this.#next = this.#rows.length;
      return rest;
    }
    #readNames() {
      // `columns` throws for a statement that returns no rows.
      return this.#statement.reader ? this.#statement.columns().map(({ name }) => name) : [];
    }

    runSync(_database: unknown, values: object, blobs: object, isArray: boolean) {
      return this.#run(values, blobs, isArray);
    }
    async runAsync(_database: unknown, values: object, blobs: object, isArray: boolean) {
      return this.#run(values, blobs, isArray);
    }
    stepSync() {
      return this.#step();
    }
    async stepAsync() {
      return this.#step();
    }
    getAllSync() {
      return this.#readRest();
    }
    async getAllAsync() {
      return this.#readRest();
    }
    getColumnNamesSync() {
      return this.#readNames();
    }
    async getColumnNamesAsync() {
      return this.#readNames();
    }
    resetSync() {
      // Goes back to the first row of the result in memory, without running the statement again.
      this.#next = 0;
    }
    async resetAsync() {
      this.#next = 0;
    }
    finalizeSync() {}
    async finalizeAsync() {}
  }

  return {
    expo: {
      ExpoSQLite: {
        defaultDatabaseDirectory: home,
        bundledExtensions: {},
        NativeDatabase,
        NativeStatement,
        ensureDatabasePathExistsSync: ensureFolder,
        ensureDatabasePathExistsAsync: async (path: string) => ensureFolder(path),
        deleteDatabaseSync: remove,
        deleteDatabaseAsync: async (path: string) => remove(path),
      },
    },
  };
};
