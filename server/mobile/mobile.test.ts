// Tests the mobile API over HTTP.
import Database from 'better-sqlite3';
import type { ServerMessage } from '@/app/storage/userData/message';
import { versionOf } from '@/server/content/demoChurches';
import { type RunningServer, startServer } from '@/server/startServer';
import { churchRecord, findByKeyword } from './churches';
import { messagesOf } from './messages';

let server: RunningServer;
// Each test gets a server and a world of its own, so switches, devices and sent messages don't
// carry over. Port 0 lets the system choose a free port, which is why calls go through
// `server.url`. The time is fixed because the paging tests below ask for messages from this very
// instant.
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T10:00:00Z') });
});
afterEach(() => server.stop());

const ask = (path: string, options?: RequestInit) => fetch(server.url + path, options);
const read = async (path: string, options?: RequestInit) => (await ask(path, options)).json();
/**
 * Without a body, `JSON.stringify` gives undefined and `fetch` sends none. The GET cases below
 * rely on this, since `fetch` rejects a GET that has a body.
 */
const send = (method: string, path: string, body?: unknown) =>
  ask(path, { method, body: JSON.stringify(body) });
const set = (switches: object) => send('PUT', '/demo/switches', switches);

const lighthouse = '0ebe53fc-820a-5447-a800-0188d39bfda9';
const ofChurch = `/mobile/application/${lighthouse}`;
const device = `${ofChurch}/device/phone-1`;
/**
 * `multiTenantAppId` is part of the path because the route refuses a search without it. Parameters
 * that a test adds go behind it with `&`.
 */
const search = (query: string) =>
  `/mobile/v2/tenant/search/shell/1.0.0?query=${encodeURIComponent(query)}&multiTenantAppId=app`;

test('a church is found by its id, keyword or name, with the content that it has published', async () => {
  const found = await read(`/mobile/tenant/${lighthouse}/shell/1.0.0`);
  expect(found).toMatchObject({ id: lighthouse, name: 'Lighthouse Church' });
  expect(found.db_version).toBe(versionOf('1', server.world.now));
  // The size told in the record must be the exact byte length of the download.
  expect((await (await fetch(found.db_url)).bytes()).length).toBe(found.db_size);
  expect(found.pushCategories[0]).toMatchObject({ name: 'Sundays', default_subscription: true });
  expect(found.pushCategories[2]).toMatchObject({ default_subscription: false });

  // Publishing another content version changes `db_version`, while the id stays. The keyword has a
  // capital here and none elsewhere in these tests, and finds the same church.
  await set({ published: { lighthouse: '2' } });
  const keyword = '/mobile/v2/tenant/keyword/Lighthouse/shell/1.0.0?multiTenantAppId=app';
  expect(await read(keyword)).toMatchObject({
    id: lighthouse,
    db_version: versionOf('2', server.world.now),
  });

  const graces = await read(search('grace'));
  expect(graces.map(({ keyword }: { keyword: string }) => keyword)).toEqual(['grace', 'gracehill']);
  // The first logo is checked for being there, not for its address. A church without a logo must
  // answer null: `toEqual` would not accept a missing field in its place.
  expect([Boolean(graces[0].full_logo_url), graces[1].full_logo_url]).toEqual([true, null]);
  // A search without a match is an empty list, not a 404 as for an unknown id or keyword.
  expect(await read(search('lighthose'))).toEqual([]);
});

// Calls `churchRecord` directly, so that each record can have its own time. The times have no zone
// and are thus read as local ones: two fall on the same local day wherever the test runs, and the
// third on the next.
test('the same content has another version on another day, since its dates are others', () => {
  const { switches } = server.world;
  const [morning, evening, nextDay] = ['2026-03-11T08:00', '2026-03-11T20:00', '2026-03-12T08:00'].map(
    time => churchRecord(findByKeyword('meadow')!, { now: new Date(time), switches }, '').db_version,
  );
  expect(evening).toBe(morning);
  expect(nextDay).not.toBe(morning);
});

// The paths with a double slash stand for keywords of blanks. The church "null" is stopped by the
// check in front of a church's own calls, so its code is TenantNotFound although a message is
// asked for.
test.each([
  ['/mobile/tenant/nobody/shell/1.0.0', 'TenantNotFound'],
  ['/mobile/tenant/keyword/nowhere/shell/1.0.0', 'KeywordNotFound'],
  ['/mobile/tenant/keyword//shell/1.0.0', 'KeywordNotFound'],
  ['/mobile/v2/tenant/keyword//shell/1.0.0?multiTenantAppId=app', 'KeywordNotFound'],
  ['/mobile/application/null/message/message-1', 'TenantNotFound'],
  [`${ofChurch}/message/message-99`, 'MessageNotFound'],
])('%s isn’t there', async (path, code) => {
  const answer = await ask(path);
  expect([answer.status, await answer.json()]).toEqual([404, { code, message: expect.any(String) }]);
});

// Each call breaks one rule of the routes: no such route, no `multiTenantAppId`, a latitude
// without a longitude, a start that is neither a time nor a message, no device type, a text in
// place of a list, and no campus.
test.each([
  ['GET', '/mobile/tenant', undefined],
  ['GET', '/mobile/v2/tenant/search/shell/1.0.0?query=grace', undefined],
  ['GET', `${search('grace')}&latitude=44`, undefined],
  ['GET', `${ofChurch}/message/yesterday/limit/20/order/descending`, undefined],
  ['POST', device, { push_token: 'token' }],
  ['POST', `${device}/push_category`, { push_categories: 'none', device_type: 'ios' }],
  ['PUT', `${device}/register_campus`, {}],
])('%s %s is a mistake of the app, and told', async (method, path, body) => {
  const answer = await send(method, path, body);
  expect(answer.status).toBe(400);
  const { message } = await answer.json();
  // The recorder names a call by method and path without the query, hence `pathname`. The exact
  // comparison also shows that one mistake is recorded once.
  const call = `${method} ${new URL(path, server.url).pathname}`;
  expect(await read('/recorder/wrongCalls')).toEqual([{ call, message }]);
});

/**
 * Asks for one page with the `accept-version` header, without which the route answers 400. `since`
 * is a time or the uuid of a message.
 */
const page = (
  since: string,
  order: string,
  limit = 20,
): Promise<{ messages: ServerMessage[]; last_key: string }> =>
  read(`${ofChurch}/message/${since}/limit/${limit}/order/${order}`, { headers: { 'accept-version': '2' } });

/**
 * Follows `last_key` from page to page, using it as the start of the next one. An empty key ends
 * the loop. With 45 messages and pages of 20, that is after the third page.
 */
async function readAll(since: string, order: string) {
  const pages: string[][] = [];
  for (let key = since; key; ) {
    const { messages, last_key } = await page(key, order);
    pages.push(messages.map(({ uuid }) => uuid));
    key = last_key;
  }
  return pages;
}

test('messages come by pages, in both orders, from a time on', async () => {
  const back = await readAll('2026-03-11T10:00:00Z', 'descending');
  expect(back.map(({ length }) => length)).toEqual([20, 20, 5]);
  expect([back[0]![0], back[2]![4]]).toEqual(['message-45', 'message-1']);
  // Both orders must give the same messages in mirrored order, which would fail if one were
  // skipped or repeated where two pages meet. `flat` makes a new array, so `reverse` leaves `back`
  // as it is.
  expect((await readAll('2020-01-01T00:00:00Z', 'ascending')).flat()).toEqual(back.flat().reverse());

  // The start itself is left out of a page: the three newest are 45, 44 and 43, and going up from
  // the time of 43 gives 44 and 45. The empty `last_key` says that nothing follows.
  const { messages } = await page('2026-03-11T10:00:00Z', 'descending', 3);
  const newer = await page(messages[2]!.updated_at!, 'ascending');
  expect(newer).toMatchObject({ messages: [{ uuid: 'message-44' }, { uuid: 'message-45' }], last_key: '' });
});

test('a page can call all earlier ones outdated, once, or hold a message that can’t be read', async () => {
  // The switch works for one page. That page starts with the newest message although ascending
  // order was asked for; the same call then finds nothing after the current time, and no longer
  // has `cache_invalid`.
  await set({ messages: 'cacheInvalid' });
  expect(await page('2026-03-11T10:00:00Z', 'ascending')).toMatchObject({
    cache_invalid: true,
    messages: { length: 20, 0: { uuid: 'message-45' } },
  });
  expect(await page('2026-03-11T10:00:00Z', 'ascending')).toEqual({ messages: [], last_key: '' });
  await set({ messages: 'brokenRecord' });
  // The title arrives as an object where the app expects a text. The start in 2020 makes sure that
  // the page has a first message to spoil.
  expect((await page('2020-01-01T00:00:00Z', 'ascending')).messages[0]!.title).toEqual(expect.any(Object));
});

test('each phone has one vote in a poll', async () => {
  const poll = async () => (await read(`${ofChurch}/message/message-44`)).body_type_object;
  const { question, options } = await poll();
  const vote = (phone: string, option: number) =>
    send('POST', `${ofChurch}/device/${phone}/answer`, {
      question: question.uuid,
      option: options[option].uuid,
    });
  // Answers are kept by device and question, so the second vote of phone-1 replaces its first. The
  // second option therefore has two of these votes among its 19, and the first option has none.
  await vote('phone-1', 0);
  await vote('phone-1', 1);
  await vote('phone-2', 1);
  const counts = (await poll()).options.map(({ count }: { count: number }) => count);
  expect(counts).toEqual([41, 19, 28, 63]);
  // The body has the right form but names an unknown question, so this is a 404 and not a 400.
  expect((await send('POST', `${device}/answer`, { question: 'q', option: 'o' })).status).toBe(404);
});

test('a church knows a phone by its token, campus and categories, until it leaves', async () => {
  // The campus has to come from the church's own record, since registering any other one is
  // refused.
  const [campus] = (await read(`/mobile/tenant/${lighthouse}/shell/1.0.0`)).campuses;
  await send('POST', device, { push_token: 'token', device_type: 'ios' });
  await send('POST', `${device}/push_category`, { push_categories: ['a'], device_type: 'ios' });
  await send('PUT', `${device}/register_campus`, { campus: campus.uuid });
  expect((await send('PUT', `${device}/register_campus`, { campus: 'elsewhere' })).status).toBe(404);
  const known = { push_token: 'token', device_type: 'ios', push_categories: ['a'], campus: campus.uuid };
  // Three calls have built up one record, each adding its fields to those before. The refused
  // campus has left no trace in it.
  expect([...server.world.mobile.devices]).toEqual([[`${lighthouse}/phone-1`, known]]);
  await send('DELETE', device);
  expect(server.world.mobile.devices.size).toBe(0);
});

test('whoever asks is current, until other versions are announced', async () => {
  // The path names app version 1.0.0 and shell 1.2.0. Until something is announced, these come
  // back as the app's and the bundle's version.
  const path = '/mobile/v2/application/app/version/1.0.0/shell/1.2.0/build/7';
  expect(await read(path)).toMatchObject({
    app_version: '1.0.0',
    bundle_version: '1.2.0',
    force_bundle_update: false,
  });
  await set({ app: { version: '2.0.0' }, bundle: { version: 'next', forced: true } });
  // The address is taken out of the comparison and fetched instead, to show that the announced
  // bundle can be downloaded.
  const { bundle_url_ios, ...announced } = await read(path);
  expect(announced).toMatchObject({
    app_version: '2.0.0',
    bundle_version: 'next',
    force_bundle_update: true,
  });
  expect((await fetch(bundle_url_ios)).status).toBe(200);
  // A bundle named "missing" is announced like any other, but its download answers 404. Setting
  // the bundle to null brings back the shell's version, whose download works.
  await set({ bundle: { version: 'missing' } });
  expect((await fetch((await read(path)).bundle_url_android)).status).toBe(404);
  await set({ bundle: null });
  expect((await fetch((await read(path)).bundle_url_android)).status).toBe(200);
});

test('answers are held back until they are released, some calls later', async () => {
  // `after: 1` lets one matching call through, which the search uses up. The registration that
  // follows is the one held.
  await set({ calls: [{ path: '/mobile', after: 1, hold: true }] });
  expect((await ask(search('grace'))).status).toBe(200);
  const answered = jest.fn();
  const asking = send('POST', device, { push_token: 'token', device_type: 'ios' }).then(answered);
  // The server runs in this same process. `setImmediate` gives it a turn to receive the request,
  // which waiting on resolved promises alone would not.
  while (server.world.held.length === 0) await new Promise(setImmediate);
  // The device is already stored while its answer is still out: the route has run, and what is
  // held is the reply.
  expect([server.world.mobile.devices.size, answered.mock.calls.length]).toEqual([1, 0]);
  await send('POST', '/demo/release');
  await asking;
  expect(answered).toHaveBeenCalled();
});

test('messages name only categories, campuses, pictures and entries that the church has', async () => {
  const { db_url, campuses, pushCategories } = await read(`/mobile/tenant/${lighthouse}/shell/1.0.0`);
  // The published content is an SQLite file, opened here from memory. `pluck` makes `get` return
  // the bare 1, or undefined if there is no row.
  const content = new Database(Buffer.from(await (await fetch(db_url)).bytes()));
  const isEntry = content.prepare('select 1 from container_children where parent = ? and child = ?').pluck();
  const isList = content.prepare('select 1 from containers where uuid = ?').pluck();
  const known = [...campuses, ...pushCategories].map(({ uuid }) => uuid);
  const messages = messagesOf(findByKeyword('lighthouse')!, server.world, server.url);
  for (const { title, image_url, actions, channels } of messages) {
    // These campuses are the message's own and hide the church's of the same name, which are
    // already part of `known`.
    const { push_categories, campuses } = channels![0]!.data as Record<string, string[]>;
    const segments = [...push_categories!, ...campuses!];
    // The title is in both arrays so that a failure names the message. The same is done for the
    // comparisons below.
    expect([title, segments.filter(segment => !known.includes(segment))]).toEqual([title, []]);
    for (const { type, bos } of actions!) {
      if (type !== 'deep_link') continue;
      const { container, item } = bos as Record<string, string>;
      // A link with an item must lead to an entry within that list; one without leads to the list
      // itself.
      const target = item ? isEntry.get(container, item) : isList.get(container);
      expect([title, target]).toEqual([title, 1]);
    }
    if (image_url) expect([title, (await fetch(image_url)).status]).toEqual([title, 200]);
  }
  content.close();
});

test('no two churches share the uuid of a message, channel or question', async () => {
  const churches = ['lighthouse', 'grace', 'northgate'].map(keyword =>
    messagesOf(findByKeyword(keyword)!, server.world, server.url),
  );
  expect(churches.map(({ length }) => length)).toEqual([45, 5, 200]);
  // A message without a question adds an empty array, which `flat` removes, so missing uuids
  // aren't counted as duplicates.
  const uuids = churches
    .flat()
    .flatMap(({ uuid, channels, body_type_uuid }) => [uuid, channels![0]!.uuid, body_type_uuid ?? []].flat());
  expect(new Set(uuids).size).toBe(uuids.length);
  // Lighthouse is left out because the test above fetches its pictures. The set fetches a picture
  // once even if several messages use it.
  const pictures = new Set(
    churches
      .slice(1)
      .flat()
      .flatMap(({ image_url }) => image_url ?? []),
  );
  for (const url of pictures) expect([url, (await fetch(url)).status]).toEqual([url, 200]);
});

test('a sent message gets the next number, and comes with the next page and by its uuid', async () => {
  const newest = await read(`${ofChurch}/message/message-45`);
  // Sent one after the other, since the order of arrival decides the numbers: Fog becomes 46 and
  // More fog 47.
  for (const title of ['Fog', 'More fog']) await send('POST', '/demo/messages', { title });
  expect((await send('POST', '/demo/messages', { title: ' ' })).status).toBe(400);

  const path = `${ofChurch}/message/${newest.updated_at}/limit/20/order/ascending`;
  expect((await read(path, { headers: { 'accept-version': '2' } })).messages).toMatchObject([
    { uuid: 'message-46', title: 'Fog' },
    { uuid: 'message-47', title: 'More fog' },
  ]);
  expect(await read(`${ofChurch}/message/message-47`)).toMatchObject({ title: 'More fog' });
  // Sending new messages must not renumber or change the earlier ones.
  expect(await read(`${ofChurch}/message/message-45`)).toEqual(newest);
});
