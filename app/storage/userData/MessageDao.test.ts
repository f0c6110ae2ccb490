import { fakeCrash } from '@/platform/crash/index.fake';
import { sqlite } from '@/platform/sqlite';
import { fakeSqlite } from '@/platform/sqlite/index.fake';
import { MessageActionDao } from './MessageActionDao';
import { MessageDao } from './MessageDao';
import type { ServerMessage } from './message';
import { QuestionDao } from './QuestionDao';
import { startWithoutUserData } from './userData.fake';

const dao = new MessageDao();

async function openChurch(campuses: string[]) {
  const content = await sqlite.open('platform.sqlite');
  await content.run('CREATE TABLE IF NOT EXISTS campus (uuid text, position integer)');
  await content.run('DELETE FROM campus');
  for (const campus of campuses) await content.run('INSERT INTO campus VALUES (?, 1)', [campus]);
}

interface Sent {
  categories?: string[];
  campuses?: string[];
  by?: string;
  message?: Partial<ServerMessage>;
}

let day = 0;
/** A message that was sent a day after the one before. */
function sent(
  uuid: string,
  { categories = [], campuses = [], by = 'push', message }: Sent = {},
): ServerMessage {
  const time = new Date(Date.UTC(2026, 0, ++day)).toISOString();
  const data = { push_categories: categories, campuses, groups: [{ name: 'Choir' }] };
  const channels = [{ uuid: `${by} of ${uuid}`, message: uuid, type: by, scheduled_at: time, data }];
  return { uuid, title: `About ${uuid}`, updated_at: time, deleted: 0, actions: [], channels, ...message };
}

const uuids = (rows?: { uuid: string }[]) => rows?.map(({ uuid }) => uuid);
const inbox = async (excluded: string[] = [], campus: string | null = null) =>
  uuids(await dao.getMessagesByType('push', excluded, campus));

beforeEach(async () => {
  day = 0;
  await startWithoutUserData();
  await openChurch([]);
});
afterAll(() => fakeSqlite.restart());

test.each([
  ['all categories, in the north', [], 'north', ['youth north', 'north', 'youth music', 'youth', 'all']],
  ['no youth, in the north', ['youth'], 'north', ['youth north', 'north', 'youth music', 'all']],
  ['no youth and no music, in the south', ['youth', 'music'], 'south', ['all']],
  ['all categories, without a campus', [], null, ['youth music', 'youth', 'all']],
])('the inbox of who wants %s', async (_, excluded, campus, expected) => {
  await openChurch(['north', 'south']);
  await dao.batchSave([
    sent('all'),
    sent('youth', { categories: ['youth'] }),
    sent('youth music', { categories: ['youth', 'music'] }),
    sent('north', { campuses: ['north'] }),
    sent('youth north', { categories: ['youth'], campuses: ['north'] }),
  ]);
  expect(await inbox(excluded, campus)).toEqual(expected);
});

test('the inbox holds what this church has pushed and not taken back, each once', async () => {
  const page = [
    sent('first', { categories: ['youth', 'music'] }),
    sent('by mail', { by: 'mail' }),
    sent('taken back', { message: { deleted: 1 } }),
    sent('last', { campuses: ['north'] }),
  ];
  await dao.batchSave(page, 'lighthouse');
  await dao.batchSave(page, 'lighthouse');
  await dao.batchSave([sent('elsewhere')], 'grace');
  await dao.batchSave([sent('of no church')], 'lighthouse', false);

  expect(uuids(await dao.getMessagesByType('push', [], null, 'lighthouse'))).toEqual(['last', 'first']);
  const everywhere = ['of no church', 'elsewhere', 'last', 'first'];
  expect(uuids(await dao.getMessagesByType('push', [], null, 'lighthouse', false))).toEqual(everywhere);
  expect(uuids(await dao.getMessagesByType('push', [], null, null))).toEqual(everywhere);
  expect(uuids(await dao.getOldestMessage())).toEqual(['first']);
  expect(uuids(await dao.getNewestMessage())).toEqual(['of no church']);
});

test('a message that is sent again to fewer people leaves the others', async () => {
  await dao.batchSave([sent('plans', { categories: ['youth', 'music'] })]);
  await dao.batchSave([sent('plans', { categories: ['music'] })]);
  expect(await inbox(['music'])).toEqual([]);
});

test('a message is read once, and deleted for good', async () => {
  const page = [sent('seen'), sent('new')];
  await dao.batchSave(page);
  expect(await dao.markMessageAsRead('seen')).toBe(true);
  expect(await dao.markMessageAsRead('seen')).toBe(false);
  const marks = (await dao.getMessagesByType('push', [], null))?.map(({ read_at }) => read_at);
  expect(marks).toEqual([null, expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)]);

  await dao.softDeleteAll();
  await dao.deleteAll();
  expect(await dao.getMessageOffline('seen')).toEqual([]);
  await dao.batchSave([...page, sent('newest')]);
  expect(await inbox()).toEqual(['newest']);
  expect(uuids(await dao.getMessageOffline('seen'))).toEqual(['seen']);
});

test('an opened message brings its buttons and groups', async () => {
  const button = (uuid: string, position: number) => ({
    uuid,
    message: 'plans',
    position,
    bos: { url: uuid },
  });
  await dao.batchSave([sent('plans', { message: { actions: [button('b', 2), button('a', 1)] } })]);

  expect(await dao.getMessageOffline('plans')).toEqual([
    expect.objectContaining({ title: 'About plans', channel_uuid: 'push of plans', actions_count: 2 }),
  ]);
  const buttons = await new MessageActionDao().getActionsByMessage('plans');
  expect(buttons?.map(({ uuid, bos }) => [uuid, bos])).toEqual([
    ['a', '{"url":"a"}'],
    ['b', '{"url":"b"}'],
  ]);
  expect(await dao.getOfflineMessageGroups('plans')).toMatchObject({ groups: [{ name: 'Choir' }] });
});

test('groups that are missing or unreadable are none', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const message = sent('odd');
  message.channels![0]!.data = '{"groups":';
  await dao.batchSave([message]);
  expect(await dao.getOfflineMessageGroups('odd')).toBeNull();
  expect(warn).toHaveBeenCalledTimes(1);
  expect(await dao.getOfflineMessageGroups('unknown')).toBeNull();
  warn.mockRestore();
});

test("a poll that is sent again keeps the user's answer", async () => {
  const polls = new QuestionDao();
  const option = (uuid: string, count: string) => ({
    uuid,
    text: uuid,
    count,
    question: 'when',
    position: 1,
  });
  const poll = (count: string): Sent => ({
    message: {
      body_type: 'question',
      body_type_uuid: 'when',
      body_type_object: {
        question: { uuid: 'when', body: `Asked ${count}` },
        options: [option('at 9', count), option('at 11', count)],
      },
    },
  });
  await dao.batchSave([sent('poll', poll('1'))]);
  expect(await polls.get('when')).toMatchObject({ answered: 0, answered_at: null });

  await polls.setAnswered({ uuid: 'when' }, { uuid: 'at 9' }, 'Gladly');
  await dao.batchSave([sent('poll', poll('2'))]);

  expect(await polls.get('when')).toMatchObject({
    body: 'Asked 2',
    answered: 1,
    answered_at: expect.stringMatching(/^\d{13}$/),
    answers: [
      { uuid: 'at 9', count: '2', selected: 1, response: 'Gladly' },
      { uuid: 'at 11', count: '2', selected: 0, response: null },
    ],
  });
  expect(await polls.get('never asked')).toBeNull();
});

test('a page that fails leaves everything as it was', async () => {
  await dao.batchSave([sent('before')]);
  const broken = sent('broken', { message: { title: { de: 'kein Text' } as unknown as string } });
  expect(await dao.batchSave([sent('before it'), broken, sent('after it')])).toBeUndefined();
  expect(await inbox()).toEqual(['before']);
  expect(fakeCrash.reports).toHaveLength(1);
});

test('texts come back as they were sent', async () => {
  const odd = `'; DROP TABLE messages; -- "%_" ✝️ \u0000 ${'🕊'.repeat(250_000)}`;
  await dao.batchSave([sent(odd, { categories: [odd], message: { body: odd } })], odd);
  const rows = await dao.getMessagesByType('push', ['%'], odd, odd);
  expect(rows?.map(({ uuid, body, segment_uuid }) => [uuid, body, segment_uuid])).toEqual([[odd, odd, odd]]);
});
