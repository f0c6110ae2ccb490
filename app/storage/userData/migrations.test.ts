import { readFileSync, writeFileSync } from 'node:fs';
import { fakeCrash } from '@/platform/crash/index.fake';
import { FileSystem } from '@/platform/files';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { sqlite } from '@/platform/sqlite';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { userDataName } from './initUserData';
import { MigrationRunner } from './MigrationRunner';
import { migrations } from './migrations';

const name = userDataName();
const path = `${FileSystem.documentsFolder}/${name}`;
const migrate = () => new MigrationRunner(name).migrate();

const read = async (sql: string) => (await (await sqlite.open(name)).run(sql)).rows;
const column = async (sql: string) => (await read(sql)).flatMap(row => Object.values(row));
const tables = () => column("SELECT name FROM sqlite_master WHERE type = 'table' ORDER BY name");

/** Another start of the app. It may be killed, but the power stays on: nothing has to wait for the disk. */
async function restart() {
  fakeSqlite.restart();
  await read('PRAGMA synchronous = OFF');
}

/** All that is in the file, but for the time at which messages were marked. */
async function content() {
  const schema = await read('SELECT name, sql FROM sqlite_master ORDER BY name');
  const rows = [];
  for (const table of await tables()) rows.push([table, await read(`SELECT * FROM ${table} ORDER BY 1`)]);
  return JSON.parse(JSON.stringify([schema, rows]).replace(/\d{4}(-\d\d){2} \d\d(:\d\d){2}/g, 'then'));
}

/** Makes the file of a phone that has run only the first migrations. */
async function fileOf(migrated: number, ...statements: string[]) {
  const runner = new MigrationRunner(name);
  await runner.initMigrationTable();
  for (const { timestamp, up } of migrations.slice(0, migrated)) {
    await up(runner);
    await runner.saveMigration(timestamp);
  }
  for (const statement of statements) await runner.executeSQL(statement);
}

const fileOf2015 = () =>
  fileOf(
    3,
    "INSERT INTO sermon_note_user (uuid, note, created_at, updated_at) VALUES ('text-1', 'Be still.', 5, 6)",
    `INSERT INTO blankify_item (id, uuid, note_id, key, value, created_at, updated_at)
      VALUES (3, 'a', 'notes-1', 'blank-1', 'hope', 5, 6), (8, 'b', 'notes-2', 'blank-1', '''; DROP', 7, 8)`,
  );

const fileWithReadMessages = () =>
  fileOf(
    13,
    "INSERT INTO messages (uuid, deleted, read) VALUES ('seen', 0, 1), ('new', 0, 0), ('seen too', 1, 1)",
    "INSERT INTO channels (uuid, message, type) VALUES ('by push', 'seen', 'push')",
  );

beforeEach(() => {
  fakeFileSystem.reset();
  fakeSqlite.restart();
  fakeCrash.reset();
});
afterAll(() => fakeSqlite.restart());

/** Columns and indices: what a table is, however it came about. */
async function shape() {
  const shapes = [];
  for (const table of await tables()) {
    shapes.push([
      table,
      await read(`PRAGMA table_info(${table})`),
      await read(`PRAGMA index_list(${table})`),
    ]);
  }
  return shapes;
}

test('a new file is as all migrations would have left it', async () => {
  await migrate();
  const fresh = await shape();
  const remembered = await column('SELECT migration_number FROM migrations_scheme ORDER BY 1');
  fakeFileSystem.reset();
  fakeSqlite.restart();
  await fileOf(migrations.length);
  expect(fresh).toEqual(await shape());
  expect(remembered).toEqual(await column('SELECT migration_number FROM migrations_scheme ORDER BY 1'));
});

test('a new file gets every table, and remembers every migration', async () => {
  expect(await migrate()).toBe(true);

  expect(await tables()).toEqual([
    'actions',
    'answers',
    'apollo_cache',
    'blankify_item',
    'channels',
    'favorites',
    'message_segments',
    'messages',
    'messages_read',
    'messages_soft_deleted',
    'migrations_scheme',
    'questions',
    'regions',
    'sermon_note_user',
  ]);
  const executed = await column('SELECT migration_number FROM migrations_scheme');
  expect(executed).toHaveLength(migrations.length);
  expect(executed.at(-1)).toBe('201602181506000');
  expect(fakeCrash.reports).toEqual([]);
});

test('what the user wrote in 2015 is still there', async () => {
  await fileOf2015();
  await migrate();
  expect(await read('SELECT uuid, note FROM sermon_note_user')).toEqual([
    { uuid: 'text-1', note: 'Be still.' },
  ]);
  expect(await read('SELECT * FROM blankify_item')).toEqual([
    { id: 3, item_uuid: 'notes-1', key: 'blank-1', value: 'hope', created_at: 5, updated_at: 6 },
    { id: 8, item_uuid: 'notes-2', key: 'blank-1', value: "'; DROP", created_at: 7, updated_at: 8 },
  ]);
});

test('read marks outlive the messages', async () => {
  await fileWithReadMessages();
  await migrate();
  expect(await column('SELECT message_uuid FROM messages_read')).toEqual(['seen', 'seen too']);
  expect(await column('SELECT uuid FROM messages UNION SELECT uuid FROM channels')).toEqual([]);
});

test('only what is missing runs, whatever a later version has noted', async () => {
  await fileOf(20);
  const runner = new MigrationRunner(name);
  await runner.executeSQL('DELETE FROM migrations_scheme WHERE migration_number = 20220610145000');
  await runner.executeSQL('CREATE TABLE regions (uuid text)');
  await runner.saveMigration(201602181506000);
  await runner.saveMigration(20310101000000);

  await migrate();

  expect(await tables()).not.toContain('regions');
  expect(await column('SELECT count(*) FROM migrations_scheme')).toEqual([migrations.length + 1]);
});

test.each([
  ['a file of 2015 with notes and blanks', fileOf2015],
  ['a file with read messages', fileWithReadMessages],
])(
  '%s ends the same, whichever statement it dies after',
  async (_, makeFile) => {
    await makeFile();
    const before = readFileSync(path);
    await restart();
    await migrate();
    const statements = fakeSqlite.ran.length;
    const undisturbed = await content();
    expect(statements).toBeGreaterThan(20);

    for (let survived = 1; survived <= statements; survived++) {
      fakeSqlite.restart();
      writeFileSync(path, before);
      await restart();
      await Promise.race([fakeSqlite.stopAfter(survived), migrate()]);

      await restart();
      await migrate();
      expect({ survived, content: await content() }).toEqual({ survived, content: undisturbed });
    }
    expect(fakeCrash.reports).toEqual([]);
  },
  60_000,
);

test('after a failure the later ones wait, and the next start goes on', async () => {
  await fileOf(3, 'CREATE TABLE blankify_item_orig (id)');

  expect(await migrate()).toBe(true);
  expect(await column('SELECT count(*) FROM migrations_scheme')).toEqual([3]);
  expect(fakeCrash.reports).toHaveLength(1);

  await new MigrationRunner(name).executeSQL('DROP TABLE blankify_item_orig');
  await migrate();
  expect(await column('SELECT count(*) FROM migrations_scheme')).toEqual([migrations.length]);
});

test('without a readable record nothing runs', async () => {
  await fileOf(0, 'DROP TABLE migrations_scheme', 'CREATE TABLE migrations_scheme (something_else text)');
  expect(await migrate()).toBe(true);
  expect(await tables()).toEqual(['migrations_scheme']);
  expect(fakeCrash.reports).toHaveLength(1);
});

test.each<[string, (file: Buffer) => Buffer, string[]]>([
  ['a page', file => file.fill(0xff, file.length - 4096), ['Amen']],
  ['its end', file => file.subarray(0, file.length * 0.6), ['Amen']],
  ['everything', () => Buffer.from('<html>Sign in to this network</html>'.repeat(100)), []],
])('a file that has lost %s keeps the notes that can be read', async (_, damage, notes) => {
  await migrate();
  const database = await sqlite.open(name);
  await database.run("INSERT INTO sermon_note_user (uuid, note) VALUES ('text-1', 'Amen')");
  const message = { statement: 'INSERT INTO messages (uuid, body) VALUES (?, ?)' };
  await database.batch(
    Array.from({ length: 200 }, (_, index) => ({ ...message, params: [`${index}`, 'Hello '.repeat(100)] })),
  );
  fakeSqlite.restart();
  writeFileSync(path, damage(readFileSync(path)));

  expect(await migrate()).toBe(true);
  const user = new MigrationRunner(name);
  const readAll = () =>
    Promise.all([
      user.executeSQL('SELECT note FROM sermon_note_user'),
      user.executeSQL('SELECT * FROM messages'),
    ]);
  const [found, messages] = await readAll();
  expect(found).toEqual(notes.map(note => ({ note })));
  expect(messages).toEqual(expect.any(Array));
  expect(await user.executeSQL("INSERT INTO sermon_note_user (note) VALUES ('new')")).toBe(true);
  expect(await column('SELECT count(*) FROM migrations_scheme')).toEqual([migrations.length]);
  expect(fakeCrash.reports).toHaveLength(1);
});
