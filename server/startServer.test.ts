// Tests the running demo server over HTTP.
import { type RunningServer, startServer } from './startServer';

let server: RunningServer;
beforeEach(async () => {
  server = await startServer({ port: 0, now: new Date('2026-03-11T10:00:00Z') });
});
afterEach(() => server.stop());

const ask = (path: string, options?: RequestInit) => fetch(server.url + path, options);
const send = (method: string, path: string, body: unknown) =>
  ask(path, { method, body: JSON.stringify(body) });

test('a content file comes whole, with its length', async () => {
  const answer = await ask('/content/meadow/1');
  const bytes = new Uint8Array(await answer.arrayBuffer());
  expect(Number(answer.headers.get('content-length'))).toBe(bytes.length);
  expect(new TextDecoder().decode(bytes.subarray(0, 15))).toBe('SQLite format 3');
  expect((await ask('/content/meadow/none')).status).toBe(404);
  expect((await ask('/content/constructor/1')).status).toBe(404);
});

test('the recorder gives back what it was sent, the newest first, until a new world starts', async () => {
  await send('POST', '/recorder/events', { event: 'first' });
  await send('POST', '/recorder/events', { event: 'second' });
  expect(await (await ask('/recorder/events')).json()).toEqual([{ event: 'second' }, { event: 'first' }]);

  expect((await send('POST', '/demo/scenario', { name: 'elsewhere' })).status).toBe(404);
  expect((await send('POST', '/demo/scenario', { name: 'demo' })).status).toBe(200);
  expect(await (await ask('/recorder/events')).json()).toEqual([]);
});

test('a call can be made to fail, as often as wanted', async () => {
  const rule = { path: '/content', times: 1, status: 503, body: { message: 'Later' } };
  await send('PUT', '/demo/switches', { calls: [rule] });
  const failed = await ask('/content/meadow/1');
  expect([failed.status, await failed.json()]).toEqual([503, { message: 'Later' }]);
  expect((await ask('/content/meadow/1')).status).toBe(200);
});

test('a call can break off halfway', async () => {
  await send('PUT', '/demo/switches', { calls: [{ path: '/content', cutAfter: 1000 }] });
  const answer = await ask('/content/meadow/1');
  expect(Number(answer.headers.get('content-length'))).toBeGreaterThan(1000);
  await expect(answer.arrayBuffer()).rejects.toThrow();
});

test('a call can be slow', async () => {
  const { length } = await (await ask('/content/meadow/1')).bytes();
  await send('PUT', '/demo/switches', { calls: [{ path: '/content', rate: length * 4 }] });
  const begun = performance.now();
  expect((await (await ask('/content/meadow/1')).bytes()).length).toBe(length);
  expect(performance.now() - begun).toBeGreaterThan(230);
});

test('a church publishes only what it has', async () => {
  const publish = async (published: unknown) => (await send('PUT', '/demo/switches', { published })).status;
  expect(await publish({ lighthouse: '2', meadow: '3' })).toBe(200);
  expect(server.world.switches.published).toEqual({ lighthouse: '2', meadow: '3' });
  for (const wrong of [{ lighthouse: '4' }, { meadow: 'odd' }, { nobody: '1' }, null, ['1']]) {
    expect(await publish(wrong)).toBe(400);
  }
});

test.each<unknown>([{ call: [] }, { calls: [{}] }, { constructor: [] }])(
  'the switches %j are refused',
  async switches => {
    expect((await send('PUT', '/demo/switches', switches)).status).toBe(400);
  },
);

test('offline, the app gets no answer, and the page around it does', async () => {
  const cookie = 'phone=offline';
  await expect(
    ask('/recorder/events', { headers: { cookie, referer: `${server.url}/app` } }),
  ).rejects.toThrow();
  expect((await ask('/recorder/events', { headers: { cookie, referer: `${server.url}/` } })).status).toBe(
    200,
  );
});

test('a path can’t climb out of the pictures', async () => {
  expect((await ask('/pictures/..%2f..%2fpackage.json')).status).toBe(404);
});
