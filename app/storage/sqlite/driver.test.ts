import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { sqlite } from '@/platform/sqlite';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { setBeforeContentOpens } from './beforeContentOpens';
import { PlatformDao } from './PlatformDao';
import { SqlExecutor } from './SqlExecutor';
import { tableSchemaCache } from './tableSchemaCache';

const reports = () =>
  fakeCrash.reports.map(({ error }) => {
    const { message, cause } = error as Error;
    return [message, (cause as Error).message];
  });

const insert = (text: string) => ({ statement: 'INSERT INTO notes (text) VALUES (?)', params: [text] });

let notes: SqlExecutor;

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  fakeSqlite.restart();
  fakeFileSystem.reset();
  fakeCrash.reset();
  setBeforeContentOpens(undefined);
  tableSchemaCache.resetSchema();
  notes = new SqlExecutor('notes');
  await notes.executeSQL('CREATE TABLE notes (text TEXT NOT NULL)');
});

test('a statement gives true for changes, otherwise rows', async () => {
  expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([]);
  expect(await notes.executeSQL('INSERT INTO notes VALUES (?), (?)', ['a', 'b'])).toBe(true);
  expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([{ text: 'a' }, { text: 'b' }]);
  expect(await notes.executeSQL('UPDATE notes SET text = ? WHERE text = ?', ['x', 'y'])).toEqual([]);
  expect(reports()).toEqual([]);
});

test('a failure is reported once, and gives no value', async () => {
  expect(await notes.executeSQL('SELECT text FROM missing')).toBeUndefined();
  expect(await notes.executeBatchSQL([{ statement: 'DELETE FROM missing', params: [] }])).toBeUndefined();
  fakeSqlite.failing = { open: new Error('denied') };
  expect(await new SqlExecutor('other').executeSQL('SELECT 1')).toBeUndefined();
  expect(reports()).toEqual([
    ['Failed to executeSql for database: notes', 'no such table: missing'],
    ['Failed to executeBatchSQL for database: notes', 'no such table: missing'],
    ['Failed to open database: other', 'denied'],
    ['Failed to executeSql for database: other', 'The database other is not open'],
  ]);
});

test('a batch that dies halfway leaves nothing', async () => {
  const entries = ['a', 'b', 'c'].map(insert);
  const broken = { statement: 'INSERT INTO notes (text) VALUES (NULL)', params: [] };
  const [batch, read] = await Promise.all([
    notes.executeBatchSQL([...entries, broken, ...entries]),
    notes.executeSQL('SELECT text FROM notes'),
  ]);
  expect([batch, read]).toEqual([undefined, []]);

  // The same when the whole app ends: BEGIN, three entries, and before the COMMIT a read comes in between.
  const stopped = fakeSqlite.stopAfter(4);
  void notes.executeBatchSQL(entries);
  void notes.executeSQL('SELECT text FROM notes');
  await stopped;
  fakeSqlite.restart();
  expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([]);
  expect(await notes.executeBatchSQL(entries)).toBe(true);
  expect(await notes.executeSQL('SELECT text FROM notes')).toHaveLength(3);
});

test('a full disk costs nothing that is stored', async () => {
  await notes.executeBatchSQL(['a', 'b'].map(insert));
  await notes.executeSQL('PRAGMA max_page_count = 2');
  const long = 'long '.repeat(10_000);
  expect(await notes.executeSQL('INSERT INTO notes VALUES (?)', [long])).toBeUndefined();
  expect(await notes.executeBatchSQL([insert('c'), insert(long)])).toBeUndefined();
  expect(reports().map(([, cause]) => cause)).toEqual(Array(2).fill('database or disk is full'));
  expect(await notes.executeSQL('SELECT text FROM notes')).toHaveLength(2);
  expect(await notes.executeSQL('INSERT INTO notes VALUES (?)', ['d'])).toBe(true);
});

describe('closing', () => {
  test('closes for all, until the next statement opens the file again', async () => {
    expect(await new SqlExecutor('unopened').close()).toBe(true);
    const closing = notes.close();
    expect(await new SqlExecutor('notes').close()).toBe('Database: notes already closing');
    await closing;
    expect(await notes.close()).toBe(true);
    expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([]);
  });

  test('a statement in the meantime gives no value', async () => {
    const closing = notes.close();
    expect(await notes.executeSQL('SELECT text FROM notes')).toBeUndefined();
    await closing;
    expect(reports()).toEqual([
      ['Failed to open database: notes', 'Attempted to close database (notes) while already closing'],
      ['Failed to executeSql for database: notes', 'The database notes is closed'],
    ]);
  });

  test('what fails leaves the file open', async () => {
    fakeSqlite.failing = { close: new Error('busy') };
    await expect(notes.close()).rejects.toThrow('busy');
    expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([]);
  });
});

describe('the content', () => {
  const content = new PlatformDao();
  const put = async (column: string) => {
    const file = await sqlite.open('platform.sqlite');
    await file.batch(
      ['DROP TABLE IF EXISTS items', `CREATE TABLE items (${column})`].map(statement => ({
        statement,
        params: [],
      })),
    );
    await file.close();
  };

  test('may change before a statement; those that wait read the new one', async () => {
    await put('old');
    expect(await content.checkColumnExistence('items', 'old')).toBe(true);
    expect(await content.checkColumnExistence('items', 'Old')).toBe(false);
    expect(await content.checkColumnExistence('missing', 'old')).toBe(false);

    let runs = 0;
    setBeforeContentOpens(async () => {
      runs++;
      if (runs > 1) return false;
      await put('new');
      return true;
    });
    const read = () => new PlatformDao().executeSQL('SELECT new FROM items');
    expect(await Promise.all([read(), read(), read()])).toEqual([[], [], []]);
    expect(runs).toBe(1);
    expect(await content.checkColumnExistence('items', 'old')).toBe(false);
    expect(reports()).toEqual([]);
  });

  test("a table's columns are read once for all who ask at the same time", async () => {
    await put('old');
    const ran = fakeSqlite.ran.length;
    const check = (column: string) => new PlatformDao().checkColumnExistence('items', column);
    expect(await Promise.all([check('old'), check('new'), check('old')])).toEqual([true, false, true]);
    expect(fakeSqlite.ran.slice(ran)).toHaveLength(1);
  });

  test('columns are those of the file that the next statement will read', async () => {
    await put('old');
    expect(await content.checkColumnExistence('items', 'old')).toBe(true);
    setBeforeContentOpens(async () => {
      setBeforeContentOpens(undefined);
      await put('new');
      return true;
    });
    expect(await content.checkColumnExistence('items', 'old')).toBe(false);
  });

  test('the old one answers when the new one fails, and other databases never wait for it', async () => {
    await put('old');
    setBeforeContentOpens(async () => {
      await (await sqlite.open('platform.sqlite')).close();
      throw new Error('The disk is full');
    });
    expect(await content.executeSQL('SELECT old FROM items')).toEqual([]);
    expect(await notes.executeSQL('SELECT text FROM notes')).toEqual([]);
    expect(reports()).toEqual([['Failed to open database: platform.sqlite', 'The disk is full']]);
  });
});

test('with the switch on, statements are timed under their names', async () => {
  class ItemDao extends PlatformDao {
    override printTiming = true;
  }
  const items = new ItemDao('notes');
  items.setDebugFunctionName('findAll');
  await items.executeSQL('SELECT text FROM notes');
  await items.executeSQL('SELECT text FROM notes');
  expect(items.PerfTool.printAllTimings()).toMatch(
    /^ItemDao\n\tfindAll\n\t\tnum: 1\n\t\tavg: \d+\n\texecuteSQL\n\t\tnum: 1\n\t\tavg: \d+\n$/,
  );
});
