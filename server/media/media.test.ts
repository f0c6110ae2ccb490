// Tests the recordings over HTTP, as a player asks for them.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type RunningServer, startServer } from '@/server/startServer';
import { film, recordingsFolder } from './recordings';

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ port: 0 });
});
afterAll(() => server.stop());

const request = (name: string, options?: RequestInit) => fetch(`${server.url}/media/meadow/${name}`, options);

const bytes = readFileSync(join(recordingsFolder, film.file));
const size = bytes.length;

test.each([
  ['bytes=10-19', 10, 19],
  [`bytes=${size - 5}-`, size - 5, size - 1],
  [`bytes=${size - 5}-${size + 100}`, size - 5, size - 1],
  ['bytes=-7', size - 7, size - 1],
])('the range %s gets those bytes', async (range, start, end) => {
  const response = await request('seeds.mp4', { headers: { range } });
  expect([response.status, response.headers.get('content-range')]).toEqual([
    206,
    `bytes ${start}-${end}/${size}`,
  ]);
  expect(Buffer.from(await response.arrayBuffer())).toEqual(bytes.subarray(start, end + 1));
});

test('a range past the end is refused', async () => {
  const response = await request('seeds.mp4', { headers: { range: `bytes=${size}-` } });
  expect([response.status, response.headers.get('content-range')]).toEqual([416, `bytes */${size}`]);
});

test('any name is a talk that is never cached; other kinds of file are not found', async () => {
  const { headers } = await request('seeds.mp3', { method: 'HEAD' });
  expect(Object.fromEntries(headers)).toMatchObject({
    'content-type': 'audio/mpeg',
    'cache-control': 'no-store',
  });
  expect(Number(headers.get('content-length'))).toBeGreaterThan(100_000);
  expect((await request('seeds.txt')).status).toBe(404);
});
