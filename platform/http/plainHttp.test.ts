import { fakeShell, Shell } from '@/platform/shell/index.fake';
import { isUnprotected, sendPrivately } from './plainHttp';

const api = 'https://api.example/token';
const authorization = 'Bearer secret';

beforeEach(() => {
  fakeShell.reset();
  Shell.mobileApiBaseUrl = 'http://Desk.local:8420';
});

test.each([
  [api, false],
  ['http://grace.members.example/api', true],
  ['HTTP://grace.members.example/api', true],
  ['http://localhost:8420/hmt/grace/api', false],
  ['http://127.0.0.1/hmt/grace/api', false],
  ['http://[::1]:8420/hmt/grace/api', false],
  ['http://desk.local:8420/hmt/grace/api', false],
  ['http://desk.local:84200/hmt/grace/api', true],
  ['http://localhost.example/api', true],
  ['http://localhost:8420@elsewhere.example/api', true],
])('whether others can read what goes to %s: %s', (url, expected) => {
  expect(isUnprotected(url)).toBe(expected);
});

/** Answers with a redirect to each address in turn, and then with 200. */
function redirectTo(status: number, ...locations: string[]) {
  const sent: object[] = [];
  const fetch = async (url: string, { redirect: _, ...request }: object & { redirect?: string }) => {
    sent.push({ url, ...request });
    const location = locations.shift() ?? null;
    return { status: location ? status : 200, headers: { get: () => location } };
  };
  return { sent, fetch };
}

test.each([
  ['a token', { method: 'GET', headers: { authorization } }, 302],
  ['a code', { method: 'POST', headers: {}, body: 'code' }, 307],
  ['a form that leads to a page', { method: 'POST', headers: {}, body: 'code' }, 303],
] as const)('%s never goes over plain http, also by a redirect', async (_, request, status) => {
  const { sent, fetch } = redirectTo(status, 'http://api.example/token');
  await expect(sendPrivately(fetch, api, request)).rejects.toThrow('plain http');
  expect(sent).toEqual([{ url: api, ...request }]);
  await expect(sendPrivately(fetch, 'http://api.example/token', request)).rejects.toThrow('plain http');
  expect(sent).toHaveLength(1);
});

test('other redirects are followed, but a token stays with its server', async () => {
  const request = { method: 'PUT', headers: { authorization, accept: '*/*' }, body: 'photo' } as const;
  const { sent, fetch } = redirectTo(307, '/new', 'https://storage.example/new');
  expect(await sendPrivately(fetch, api, request)).toMatchObject({ status: 200 });
  expect(sent).toEqual([
    { url: api, ...request },
    { url: 'https://api.example/new', ...request },
    { url: 'https://storage.example/new', ...request, headers: { accept: '*/*' } },
  ]);
});

test.each([
  { method: 'HEAD', headers: {} },
  { method: 'POST', headers: {}, body: 'log', isPublic: true },
] as const)('what holds no secret may go over plain http: $method', async request => {
  const { sent, fetch } = redirectTo(200);
  await sendPrivately(fetch, 'http://grace.example', request);
  expect(sent).toHaveLength(1);
});
