import { createFrameSession } from './frameSession.web';

const origin = 'http://localhost:4000';

/** Answers each request with a page at another address, if one is given for it. */
function serve(redirects: Record<string, string> = {}) {
  const reply = (url: string) =>
    ({
      url: redirects[url] ?? url,
      headers: new Headers({ 'content-type': 'text/html' }),
      text: async () => 'A page',
    }) as Response;
  return jest.spyOn(global, 'fetch').mockImplementation(async url => reply(String(url)));
}

function openSession() {
  const reports: string[] = [];
  const report = (name: string) => (it: { url: string }) =>
    void reports.push(`${name} ${it.url.slice(origin.length)}`);
  const session = createFrameSession({
    onLoadStart: report('start'),
    onPage: report('page'),
    onLoad: report('load'),
    onError: report('error'),
    onNavigationStateChange: () => {},
  });
  return { session, reports };
}

afterEach(() => jest.restoreAllMocks());

test('a redirect is reported before its page is shown', async () => {
  serve({ [`${origin}/link`]: `${origin}/form` });
  const { session, reports } = openSession();
  await session.start({ uri: `${origin}/link` });
  await session.start({ uri: origin });
  expect(reports).toEqual(['start /link', 'start /form', 'page /form', 'start ', 'page ']);
});

test('a form is sent without the app’s rights, and its answer can be left by going back', async () => {
  const fetch = serve({ [`${origin}/send`]: `${origin}/` });
  const { session, reports } = openSession();
  await session.start({ uri: `${origin}/form` });
  await session.send({ url: `${origin}/send`, fields: 'ticket=a%26b' });
  await session.goBack();
  const [, options] = fetch.mock.calls[1]!;
  expect(options).toMatchObject({ method: 'POST', mode: 'same-origin', credentials: 'omit' });
  expect(String(options?.body)).toBe('ticket=a%26b');
  expect(reports.slice(2)).toEqual(['start /send', 'start /', 'page /', 'start /form', 'page /form']);
});
