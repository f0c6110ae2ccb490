// Tests Lighthouse's web site over HTTP.
import { PDFDocument } from '@cantoo/pdf-lib';
import { type RunningServer, startServer } from '@/server/startServer';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ port: 0 });
});
afterAll(() => server.stop());

const request = (path: string, options?: RequestInit) =>
  fetch(`${server.url}/sites/lighthouse/${path}`, options);

test('every link from the content to the site, and every link and picture on its pages, is answered', async () => {
  const content = await (await fetch(`${server.url}/content/lighthouse/1`)).text();
  const urls = new Set(content.match(/http:\/\/localhost:\d+\/sites\/[\w./-]+(?=\\?")/g));
  expect(urls.size).toBe(8);
  for (const url of urls) {
    const response = await fetch(url);
    expect([url, response.status]).toEqual([url, 200]);
    for (const [, path] of (await response.text()).matchAll(/(?:href|src)="(\/[^"]+)"/g)) {
      urls.add(server.url + path);
    }
  }
});

test('a page is sandboxed, even in a tab of its own', async () => {
  const { headers } = await request('tables');
  expect(headers.get('content-security-policy')).toBe('sandbox allow-scripts allow-forms');
});

test.each([
  ['figures.pdf', 2],
  ['yellow-form.pdf', 1],
])('%s has %i page(s), and an ETag that HEAD reports too', async (file, pageCount) => {
  const response = await request(`files/${file}`);
  const etag = response.headers.get('etag');
  expect(etag).toMatch(/^"\w+"$/);
  expect((await request(`files/${file}`, { method: 'HEAD' })).headers.get('etag')).toBe(etag);
  const pdf = await PDFDocument.load(new Uint8Array(await response.arrayBuffer()));
  expect(pdf.getPageCount()).toBe(pageCount);
});

test.each(['nowhere', 'constructor', 'files/none.pdf'])('%s is not found', async path => {
  expect((await request(path)).status).toBe(404);
});

test('the site is unreachable while the phone is offline', async () => {
  await expect(request('tables', { headers: { cookie: 'phone=offline' } })).rejects.toThrow();
});
