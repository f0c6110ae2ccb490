import { buildInsert, buildWhere } from '@/app/storage/sqlite/sqlBuilder';
import { sqlite } from '@/platform/sqlite';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { BlankifyItemsUserData } from './BlankifyItemsUserData';
import { userDataName } from './initUserData';
import { MessageActionDao } from './MessageActionDao';
import { MessageDao } from './MessageDao';
import { NotesUserData } from './NotesUserData';
import { QuestionDao } from './QuestionDao';
import { startWithoutUserData } from './userData.fake';

afterAll(() => fakeSqlite.restart());

test('values stay out of the text', () => {
  expect(buildWhere({ deleted: 0, type: 'push', deleted_at: null })).toEqual({
    text: 'deleted = ? AND type = ? AND deleted_at IS NULL',
    params: [0, 'push'],
  });
  expect(buildInsert({ uuid: 'a', title: null, deleted: 0 })).toEqual({
    columns: 'uuid, title, deleted',
    placeholders: '?,?,?',
    params: ['a', null, 0],
  });
});

interface Step {
  id: number;
  parent: number;
  detail: string;
}

const isTable = ({ detail }: Step) => /^(SCAN|SEARCH)/.test(detail);
/** Looked up by its key, a table gives one row at most. */
const isOneRow = ({ detail }: Step) => /sqlite_autoindex\w+ \((message_)?uuid=\?\)/.test(detail);
const isLookedUp = ({ detail }: Step) => /INDEX \w+ \((message_)?uuid=\?\)/.test(detail);

/** The tables that are searched through for each of the rows found before them. */
const searchedAgain = (plan: Step[]) =>
  plan.filter(
    (step, at) =>
      isTable(step) &&
      !isLookedUp(step) &&
      plan.slice(0, at).some(other => other.parent === step.parent && isTable(other) && !isOneRow(other)),
  );

test('nothing that runs on a press scans a table inside a join', async () => {
  await startWithoutUserData();
  const before = fakeSqlite.ran.length;
  const messages = new MessageDao();
  await messages.getMessagesByType('push', ['youth'], 'north', 'lighthouse');
  await messages.getMessageOffline('a');
  await messages.getMessageChannelPayload('a');
  await messages.markMessageAsRead('a');
  await messages.softDeleteAll();
  await new MessageActionDao().getActionsByMessage('a');
  await new QuestionDao().get('a');
  await new NotesUserData().get('a', 1);
  await new NotesUserData().update({ uuid: 'a', text: '' });
  await new BlankifyItemsUserData().getAllByKeyAndItemUuid('a', 'b');
  const pressed = fakeSqlite.ran.slice(before).filter(sql => sql.includes('?') || sql.includes('SELECT'));
  expect(pressed.length).toBeGreaterThan(10);

  const file = await sqlite.open(userDataName());
  for (const sql of pressed) {
    const values = Array.from(sql.matchAll(/\?/g), () => null);
    const { rows } = await file.run(`EXPLAIN QUERY PLAN ${sql}`, values);
    expect({ sql, again: searchedAgain(rows as unknown as Step[]) }).toEqual({ sql, again: [] });
  }
});
