// Contract tests for every SQLite implementation: run in Node.js by Jest, and in a browser by a journey.
import type { Row, Sqlite, SqliteFile, Value } from './types';

export interface Case {
  name: string;
  run(sqlite: Sqlite): Promise<unknown>;
  gives: unknown;
}

/** The file with one empty table. */
async function openWithTable(sqlite: Sqlite): Promise<SqliteFile> {
  const file = await sqlite.open('contract');
  await file.run('DROP TABLE IF EXISTS entries');
  await file.run('CREATE TABLE entries (plain, text TEXT, number INTEGER UNIQUE)');
  return file;
}

const insert = 'INSERT INTO entries (plain) VALUES (?)';
const insertAll = (...values: Value[]) => values.map(value => ({ statement: insert, params: [value] }));

const plainOf = ({ rows }: { rows: Row[] }) => rows.map(({ plain }) => plain);
const readPlain = async (file: SqliteFile) => plainOf(await file.run('SELECT plain FROM entries'));

const failureOf = (work: Promise<unknown>) =>
  work.then(
    () => 'no failure',
    error => String(error.message),
  );

const texts = [
  `"quoted" 'twice' -- ?`,
  '100 % 😀',
  "'); DROP TABLE entries; --",
  '',
  'long '.repeat(200_000),
];

export const contract: Case[] = [
  {
    name: 'texts come back unchanged',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      await file.batch(insertAll(...texts));
      const found = await readPlain(file);
      return texts.map((text, index) => text === found[index]);
    },
    gives: texts.map(() => true),
  },
  {
    name: 'numbers, truths and what is absent have their own forms',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      await file.batch(insertAll(5, -1_700_000_000_000, 2.5, true, false, null, undefined));
      const { rows } = await file.run('SELECT plain, typeof(plain) AS type FROM entries');
      return rows.map(({ plain, type }) => [plain, type]);
    },
    gives: [
      [5, 'integer'],
      [-1_700_000_000_000, 'integer'],
      [2.5, 'real'],
      [1, 'integer'],
      [0, 'integer'],
      [null, 'null'],
      [null, 'null'],
    ],
  },
  {
    name: 'numbers beyond all others are numbers too',
    run: async sqlite => {
      const { rows } = await (await openWithTable(sqlite)).run('SELECT 1152921504606846976 AS large');
      return rows;
    },
    gives: [{ large: 2 ** 60 }],
  },
  {
    name: 'a whole number has no decimal point among texts, and finds the one that was written as a text',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      await file.run(`INSERT INTO entries (plain, text) VALUES ('?', ?), (?, '7')`, [1_700_000_000_000, 'b']);
      const { rows } = await file.run(
        'SELECT plain, text FROM entries WHERE text IN (?, ?) LIMIT ?',
        [7, 1_700_000_000_000, 5],
      );
      return rows;
    },
    gives: [
      { plain: '?', text: '1700000000000' },
      { plain: 'b', text: '7' },
    ],
  },
  {
    name: 'only what changes rows tells a number of changes',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      const changes: [string, number][] = [];
      for (const sql of [
        'INSERT INTO entries (number) VALUES (1), (2)',
        'SELECT number FROM entries',
        'INSERT OR IGNORE INTO entries (number) VALUES (2)',
        'UPDATE entries SET plain = 1 WHERE number = 3',
        'PRAGMA table_info(entries)',
        'WITH more (number) AS (SELECT 3) INSERT INTO entries (number) SELECT number FROM more',
        "WITH it (name) AS (SELECT 'delete') SELECT replace(name, 'd', 'r') FROM it",
        '/* all */ UPDATE entries SET plain = 1',
        'CREATE INDEX entries_by_plain ON entries (plain)',
        'REPLACE INTO entries (number) VALUES (3)',
        'DELETE FROM entries WHERE number < 3 RETURNING number',
        'DELETE FROM entries',
      ]) {
        changes.push([sql.slice(0, 9), (await file.run(sql)).changed]);
      }
      return changes;
    },
    gives: [
      ['INSERT IN', 2],
      ['SELECT nu', 0],
      ['INSERT OR', 0],
      ['UPDATE en', 0],
      ['PRAGMA ta', 0],
      ['WITH more', 1],
      ['WITH it (', 0],
      ['/* all */', 3],
      ['CREATE IN', 0],
      ['REPLACE I', 1],
      ['DELETE FR', 2],
      ['DELETE FR', 1],
    ],
  },
  {
    name: 'a failure tells why, and harms nothing that follows',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      const failures = [
        await failureOf(file.run('SELECT * FROM missing')),
        await failureOf(file.run('INSERT INTO entries (number) VALUES (1), (1)')),
      ];
      return [failures.map(it => /no such table: missing|UNIQUE constraint/.test(it)), await readPlain(file)];
    },
    gives: [[true, true], []],
  },
  {
    name: 'a batch happens as a whole, with nothing in between',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      const broken = { statement: 'INSERT INTO missing VALUES (1)', params: [] };
      const [, ...reads] = await Promise.all([
        failureOf(file.batch([...insertAll(1, 2), broken, ...insertAll(3)])),
        readPlain(file),
        file.batch(insertAll(4, 'five', 6)),
        readPlain(file),
      ]);
      return reads.filter(Boolean);
    },
    gives: [[], [4, 'five', 6]],
  },
  {
    name: 'a file is open once, and closed for all',
    run: async sqlite => {
      const file = await openWithTable(sqlite);
      const again = await sqlite.open('contract');
      const writing = file.run(insert, ['kept']);
      const closing = again.close();
      const late = failureOf(file.run('SELECT 1'));
      const next = await sqlite.open('contract');
      await Promise.all([writing, closing]);
      return [file === again, await late, file === next, await readPlain(next)];
    },
    gives: [true, 'The database contract is closed', false, ['kept']],
  },
  {
    name: 'read only, nothing is made and nothing written',
    run: async sqlite => {
      await (await openWithTable(sqlite)).close();
      const missing = await Promise.all(
        ['missing', 'missing.sqlite'].map(name => failureOf(sqlite.open(name, { readOnly: true }))),
      );
      const file = await sqlite.open('contract', { readOnly: true });
      const write = await failureOf(file.run(insert, [1]));
      const found = await readPlain(file);
      await file.close();
      return [missing.map(it => it !== 'no failure'), /readonly/.test(write), found];
    },
    gives: [[true, true], true, []],
  },
  {
    name: 'what is deleted is overwritten only where that is asked for',
    run: async sqlite => {
      const answers: unknown[] = [];
      for (const secureDelete of [true, false]) {
        const file = await sqlite.open('contract-secure', { secureDelete });
        answers.push((await file.run('PRAGMA secure_delete')).rows[0]?.secure_delete);
        await file.close();
      }
      return answers;
    },
    gives: [1, 0],
  },
];
