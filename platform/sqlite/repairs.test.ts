/** @jest-environment node */
import { readFileSync, writeFileSync } from 'node:fs';
import Database from 'better-sqlite3';
import { fakeCrash } from '@/platform/crash/index.fake';
import { FileSystem } from '@/platform/files';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { sqlite } from '.';
import { fakeSqlite } from './index.fake';

const path = `${FileSystem.documentsFolder}/notes`;
const createLikes = 'CREATE TABLE likes (note TEXT PRIMARY KEY)';
const schema = async () =>
  ['CREATE TABLE notes (id INTEGER PRIMARY KEY, text TEXT, color TEXT)', createLikes].map(statement => ({
    statement,
    params: [],
  }));

const count = 1000;
const textOf = (id: number) => `${id} ${'word '.repeat(id % 50)}`;
let whole: Buffer;
let pageSize: number;
const leftover: Record<string, Buffer> = {};

/** The journal of a transaction that was never finished. */
function leaveJournal(mode: string, journal: string): Buffer {
  const database = new Database(path);
  database.pragma(`journal_mode = ${mode}`);
  database.pragma('cache_size = 1');
  database.exec("BEGIN; UPDATE notes SET text = 'changed'");
  if (mode === 'WAL') database.exec('COMMIT');
  const bytes = readFileSync(path + journal);
  database.close();
  writeFileSync(path, whole);
  return bytes;
}

beforeAll(() => {
  fakeFileSystem.reset();
  const database = new Database(path);
  // An older version had no colors.
  database.exec('CREATE TABLE notes (id INTEGER PRIMARY KEY, text TEXT)');
  database.exec(createLikes);
  const insert = database.prepare('INSERT INTO notes VALUES (?, ?)');
  database.transaction(() => {
    for (let id = 1; id <= count; id++) insert.run(id, textOf(id));
    database.exec("INSERT INTO likes VALUES ('1'), ('2')");
  })();
  pageSize = Number(database.pragma('page_size', { simple: true }));
  database.close();
  whole = readFileSync(path);
  leftover['-journal'] = leaveJournal('DELETE', '-journal');
  leftover['-wal'] = leaveJournal('WAL', '-wal');
});

const reports = () => fakeCrash.reports.map(({ error }) => (error as Error).message);
const wasRepaired = ['The database notes was damaged'];

const read = async (options = { schema }) => {
  const file = await sqlite.open('notes', options);
  return (await file.run('SELECT * FROM notes ORDER BY id')).rows;
};

function start(file: Buffer) {
  fakeSqlite.restart();
  fakeFileSystem.reset();
  fakeCrash.reset();
  writeFileSync(path, file);
}

afterEach(() => jest.restoreAllMocks());
afterAll(() => fakeSqlite.restart());

const overwrite = (...pages: number[]) => {
  const file = Buffer.from(whole);
  for (const page of pages) file.fill(0xff, (page - 1) * pageSize, page * pageSize);
  return file;
};

test.each<[string, () => Buffer, number]>([
  ['one page overwritten', () => overwrite(20), 0.9],
  ['pages here and there overwritten', () => overwrite(5, 6, 8, 20, 21, 23), 0.7],
  ['a page full of zeros', () => overwrite(20).fill(0, 19 * pageSize, 20 * pageSize), 0.9],
  ['60 % left', () => whole.subarray(0, whole.length * 0.6), 0.5],
  ['60 % left and a page overwritten', () => overwrite(12).subarray(0, whole.length * 0.6), 0.5],
  ['its first page overwritten', () => overwrite(1), 0],
  ['only garbage', () => Buffer.from('<html>Sign in to this network</html>'.repeat(500)), 0],
])('of a file with %s, what can be read stays', async (_, damage, share) => {
  start(damage());
  const notes = await read();
  expect(notes.length).toBeGreaterThanOrEqual(count * share);
  for (const { id, text, color } of notes) {
    // The row at which the file was cut off ends in zeros.
    const [rest] = String(text).split('\0');
    expect([rest && textOf(Number(id)).startsWith(rest), color]).toEqual([true, null]);
  }
  const file = await sqlite.open('notes');
  await file.run("INSERT INTO notes (text, color) VALUES ('new', 'red')");
  expect((await file.run('PRAGMA integrity_check')).rows).toEqual([{ integrity_check: 'ok' }]);
  expect(reports()).toEqual(wasRepaired);
  expect(await FileSystem.list(FileSystem.documentsFolder)).toEqual(['notes']);
});

test('a healthy file is never repaired, be it locked, full or asked for what it refuses', async () => {
  start(whole);
  const file = await sqlite.open('notes', { schema });
  await file.run('PRAGMA busy_timeout = 0');
  const other = new Database(path);
  other.exec('BEGIN EXCLUSIVE');
  await expect(file.run('SELECT * FROM notes')).rejects.toThrow('locked');
  other.close();
  await file.run('PRAGMA max_page_count = 1');
  await expect(file.run('INSERT INTO notes (text) VALUES (?)', ['x'.repeat(1e6)])).rejects.toThrow('full');
  await expect(file.run('INSERT INTO notes (id) VALUES (1)')).rejects.toThrow('UNIQUE');
  await sqlite.close('notes');
  expect(readFileSync(path)).toEqual(whole);
  expect(reports()).toEqual([]);
});

test('calls that fail together share one repair, and lose no write', async () => {
  start(overwrite(20));
  const file = await sqlite.open('notes', { schema });
  const insert = { statement: 'INSERT INTO notes (text, color) VALUES (?, ?)', params: ['new', 'red'] };
  const select = () => file.run('SELECT count(*) AS found, sum(length(text)) FROM notes');
  const [first, second] = await Promise.all([select(), select(), file.batch([insert])]);
  expect(second).toEqual(first);
  expect((await read()).at(-1)).toMatchObject({ text: 'new', color: 'red' });
  expect(reports()).toEqual(wasRepaired);
});

test('without room for the new file, the damaged one stays, until the next start', async () => {
  const damaged = overwrite(20);
  start(damaged);
  const limit = { statement: 'PRAGMA max_page_count = 10', params: [] };
  const isFull = { schema: async () => [...(await schema()), limit] };
  await expect(read(isFull)).rejects.toThrow('malformed');
  await expect(read()).rejects.toThrow('malformed');
  const file = await sqlite.open('notes');
  expect((await file.run('SELECT id FROM notes WHERE id = 1')).rows).toEqual([{ id: 1 }]);
  expect(reports()).toEqual(["The damaged database notes can't be repaired"]);
  expect(readFileSync(path)).toEqual(damaged);
  expect(await FileSystem.list(FileSystem.documentsFolder)).toEqual(['notes']);

  fakeSqlite.restart();
  expect((await read()).length).toBeGreaterThan(count * 0.9);
});

test("as long as the new file can't take its place, nothing is written to the damaged one", async () => {
  start(overwrite(20));
  const { move } = FileSystem;
  const moving = jest.spyOn(FileSystem, 'move').mockImplementation(async (from, to) => {
    if (to === path) throw new Error('The disk is busy');
    await move(from, to);
  });
  const file = await sqlite.open('notes', { schema });
  await expect(read()).rejects.toThrow('malformed');
  await expect(file.run("INSERT INTO notes (text) VALUES ('lost')")).rejects.toThrow('The disk is busy');
  moving.mockRestore();
  await file.run("INSERT INTO notes (text) VALUES ('new')");
  const notes = await read();
  expect(notes.length).toBeGreaterThan(count * 0.9);
  expect(notes.at(-1)).toMatchObject({ text: 'new' });
});

describe('killed at any step, the next start has all of it', () => {
  let expected: unknown;
  let statements: number;
  beforeAll(async () => {
    start(overwrite(20));
    expected = await read();
    statements = fakeSqlite.ran.length;
  });

  async function startAgain() {
    fakeSqlite.restart();
    expect(await read()).toEqual(expected);
    expect(await FileSystem.list(FileSystem.documentsFolder)).toEqual(['notes']);
  }

  test('after a statement', async () => {
    for (let survived = 1; survived < statements; survived += survived < 20 ? 1 : 97) {
      start(overwrite(20));
      const stopped = fakeSqlite.stopAfter(survived);
      void read();
      await stopped;
      await startAgain();
    }
  });

  test('after a file was moved or removed', async () => {
    const { move, remove } = FileSystem;
    for (let survived = 1; ; survived++) {
      start(overwrite(20));
      let left = survived;
      const wasKilled = await new Promise(resolve => {
        const mortal =
          <Args extends unknown[]>(change: (...args: Args) => Promise<void>) =>
          async (...args: Args) => {
            await change(...args);
            if (--left > 0) return;
            resolve(true);
            await new Promise(() => {});
          };
        jest.spyOn(FileSystem, 'move').mockImplementation(mortal(move));
        jest.spyOn(FileSystem, 'remove').mockImplementation(mortal(remove));
        void read().then(() => resolve(false));
      });
      jest.restoreAllMocks();
      if (!wasKilled) break;
      await startAgain();
    }
  });
});

test.each(['-journal', '-wal'])(
  'a leftover %s of the damaged file never reaches the new one',
  async journal => {
    start(overwrite(20));
    const expected = await read();
    fakeSqlite.restart();
    // As if the app had been killed right before the new file took its place.
    await FileSystem.move(path, `${path}.repaired`);
    writeFileSync(path, overwrite(20));
    writeFileSync(`${path}${journal}`, leftover[journal]!);
    expect(await read()).toEqual(expected);
  },
);
