import { http } from './index.web';

const far = (body: ReadableStream | string, status = 200) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));

afterEach(() => jest.restoreAllMocks());

test('the app’s user agent also goes out in a header that a page may set', async () => {
  const fetch = far('{}');
  await http('/mobile', { method: 'GET', headers: { 'user-agent': 'app-version/1', accept: '*/*' } });
  expect(fetch.mock.lastCall?.[1]?.headers).toEqual({
    'user-agent': 'app-version/1',
    'x-app-user-agent': 'app-version/1',
    accept: '*/*',
  });
});

test('a reply of any status is handed on, and read as text or JSON', async () => {
  far('{"code":"GONE"}', 410);
  const reply = await http('/mobile', { method: 'GET', headers: {} });
  expect([reply.status, await reply.text(), await reply.json()]).toEqual([
    410,
    '{"code":"GONE"}',
    { code: 'GONE' },
  ]);
  far('<html>');
  await expect((await http('/mobile', { method: 'GET', headers: {} })).json()).rejects.toThrow();
});
