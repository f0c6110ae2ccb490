import { http } from './index.web';
import { MultipartForm } from './multipart';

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

test('a form is sent as multipart, with the content of its files', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('picture'));
  const photo = { uri: 'blob:1', name: 'me.jpg', type: 'image/jpeg' };
  const form = new MultipartForm({ caption: 'Me', photo });
  await http('/photo', { method: 'POST', headers: {}, form });
  const sent = fetch.mock.lastCall?.[1]?.body as FormData;
  const file = sent.get('photo') as File;
  expect([sent.get('caption'), file.name, file.type, await file.text()]).toEqual([
    'Me',
    'me.jpg',
    'image/jpeg',
    'picture',
  ]);
});
