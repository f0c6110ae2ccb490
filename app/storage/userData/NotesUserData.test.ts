import { fakeCrash } from '@/platform/crash/index.fake';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { BlankifyItemsUserData } from './BlankifyItemsUserData';
import { NotesUserData } from './NotesUserData';
import { startWithoutUserData } from './userData.fake';

const notes = new NotesUserData();
const textsOf = async (uuid: string, legacyId?: number) =>
  (await notes.get(uuid, legacyId))?.map(({ text }) => text);

beforeEach(async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  await startWithoutUserData();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => fakeSqlite.restart());

test('a note is kept, changed and deleted', async () => {
  expect(await notes.create({ uuid: 'talk', text: '' })).toBe(true);
  jest.mocked(Date.now).mockReturnValue(1_700_000_009_999);
  expect(await notes.update({ uuid: 'talk', text: 'Who is my neighbour?' })).toBe(true);

  const [note] = (await notes.get('talk')) ?? [];
  expect(note).toEqual({
    id: expect.any(Number),
    uuid: 'talk',
    text: 'Who is my neighbour?',
    created_at: 1_700_000_000_000,
    updated_at: 1_700_000_009_999,
  });

  await notes.delete(note!);
  expect(await notes.get('talk')).toEqual([]);
});

test('a new note isn’t found by a number of old', async () => {
  await notes.create({ uuid: 'talk', text: 'Mine' });
  await notes.update({ uuid: 'second talk', text: 'Mine, too' });
  expect([await textsOf('other', 1), await textsOf('other', 2)]).toEqual([[], []]);
});

test('an edit of a note with a number of old is found first, and the old one stays', async () => {
  await notes.executeSQL(
    "INSERT INTO sermon_note_user (id, uuid, note) VALUES (1, 'of old', 'Written in 2014')",
  );
  expect(await textsOf('talk', 1)).toEqual(['Written in 2014']);

  await notes.update({ uuid: 'talk', text: 'And again' });
  await notes.update({ uuid: 'talk', text: 'And again today' });

  expect(await textsOf('talk', 1)).toEqual(['And again today', 'Written in 2014']);
  expect(await textsOf('of old')).toEqual(['Written in 2014']);
});

test('a full disk costs the new text alone', async () => {
  await notes.create({ uuid: 'talk', text: 'before' });
  fakeSqlite.failing.run = new Error('database or disk is full');
  expect(await notes.update({ uuid: 'talk', text: 'after' })).toBeUndefined();
  expect(await notes.get('talk')).toBeUndefined();
  fakeSqlite.failing = {};
  expect(await textsOf('talk')).toEqual(['before']);
  expect(fakeCrash.reports).toHaveLength(2);
});

test('blanks are filled in, the one changed last comes last', async () => {
  const blanks = new BlankifyItemsUserData();
  for (const key of ['one', 'two']) await blanks.create({ key, value: 'faith', item_uuid: 'notes' });
  const [first] = (await blanks.getAllByKeyAndItemUuid('one', 'notes')) ?? [];
  jest.mocked(Date.now).mockReturnValue(1_700_000_009_999);
  await blanks.update({ id: first!.id, value: 'hope' });

  const filled = await blanks.getAllByItemUuid('notes');
  expect(filled?.map(({ key, value }) => [key, value])).toEqual([
    ['two', 'faith'],
    ['one', 'hope'],
  ]);
  expect(await blanks.getAllByKeyAndItemUuid('one', 'other notes')).toEqual([]);
});
