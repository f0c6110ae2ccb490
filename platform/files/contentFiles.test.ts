import { once } from 'node:events';
import { readFileSync, writeFileSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { host } from '@/platform/host';
import { FileSystem } from '.';
import { fakeFileSystem } from './index.fake';

const documents = FileSystem.documentsFolder;
const read = (name: string) => readFileSync(`${documents}/${name}`, 'utf8');
const write = (name: string, text: string) => writeFileSync(`${documents}/${name}`, text);

let server: Server;
let address: string;
let requests: string[];
let onSlowRequest: (response: ServerResponse) => void;

beforeAll(done => {
  server = createServer((request, response) => {
    requests.push(`${request.url} starts`);
    response.on('close', () => requests.push(`${request.url} ends`));
    if (request.url === '/refused') {
      response.writeHead(403).end('no');
    } else if (request.url === '/slow') {
      onSlowRequest(response);
    } else if (request.url === '/cut') {
      response.writeHead(200, { 'content-length': 1000 }).write('only the beginning');
      setTimeout(() => response.destroy(), 20);
    } else {
      setTimeout(() => response.end(`content of ${request.url}`), 20);
    }
  }).listen(0, '127.0.0.1', () => {
    address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    done();
  });
});
afterAll(done => void server.close(done));

beforeEach(() => {
  requests = [];
  fakeFileSystem.reset();
});

test('a download waits until it is staged, and then until it is made active', async () => {
  write('platform.sqlite', 'yesterday');
  const told: number[] = [];
  const stop = host.on('downloadBytesWritten', bytes => told.push(bytes));

  const transfer = await FileSystem.loadDatabaseFromURL(`${address}/new`);
  stop();

  expect(transfer).toEqual({
    attributes: { StatusCode: '200' },
    metrics: { Duration: expect.any(Number), BytesWritten: 15 },
  });
  expect(told.at(-1)).toBe(15);
  expect(await FileSystem.list(documents)).toEqual(['platform.sqlite', 'temp.sqlite.part']);

  await FileSystem.stageDownloadedDatabase();
  expect(await FileSystem.list(documents)).toEqual(['platform.sqlite', 'temp.sqlite']);
  expect(read('platform.sqlite')).toBe('yesterday');

  await FileSystem.makeTemporaryDatabaseActive();
  expect(await FileSystem.list(documents)).toEqual(['platform.sqlite']);
  expect(read('platform.sqlite')).toBe('content of /new');
});

test.each([
  ['refused', () => `${address}/refused`, { StatusCode: '403' }],
  ['cut off', () => `${address}/cut`, {}],
  ['without a server', () => 'http://127.0.0.1:1/', {}],
])('a download that is %s changes no file', async (_, url, attributes) => {
  write('platform.sqlite', 'active');
  write('temp.sqlite', 'staged');

  await expect(FileSystem.loadDatabaseFromURL(url())).rejects.toMatchObject({
    attributes,
    metrics: { Duration: expect.any(Number), BytesWritten: expect.any(Number) },
  });

  expect(await FileSystem.list(documents)).toEqual(['platform.sqlite', 'temp.sqlite']);
  expect([read('platform.sqlite'), read('temp.sqlite')]).toEqual(['active', 'staged']);
});

describe('a stalled download', () => {
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] }));
  afterEach(() => jest.useRealTimers());

  test.each([0, 3])('fails 60 s after the last of %i chunks, and lets the next one run', async chunks => {
    const onFailure = jest.fn();
    const download = FileSystem.loadDatabaseFromURL(`${address}/slow`).catch(onFailure);
    const response = await new Promise<ServerResponse>(resolve => {
      onSlowRequest = resolve;
    });
    const disconnected = once(response, 'close');
    for (let sent = 0; sent < chunks; sent++) {
      await jest.advanceTimersByTimeAsync(50_000);
      await new Promise<void>(resolve => {
        const stop = host.on('downloadBytesWritten', () => resolve(void stop()));
        response.write('x');
      });
    }
    await jest.advanceTimersByTimeAsync(59_000);
    expect(onFailure).not.toHaveBeenCalled();

    await jest.advanceTimersByTimeAsync(2000);
    await Promise.all([download, disconnected]);
    expect(onFailure.mock.calls).toMatchObject([[{ metrics: { BytesWritten: chunks } }]]);
    expect(await FileSystem.list(documents)).toEqual([]);

    await FileSystem.loadDatabaseFromURL(`${address}/next`);
    expect(read('temp.sqlite.part')).toBe('content of /next');
    expect(jest.getTimerCount()).toBe(0);
  });
});

test('downloads run one at a time, also after a failure', async () => {
  await Promise.allSettled(
    ['/refused', '/a', '/b'].map(path => FileSystem.loadDatabaseFromURL(address + path)),
  );

  expect(requests).toEqual(['/refused', '/a', '/b'].flatMap(path => [`${path} starts`, `${path} ends`]));
  expect(read('temp.sqlite.part')).toBe('content of /b');
});

test('without a waiting file the active one stays', async () => {
  write('platform.sqlite', 'active');
  await expect(FileSystem.makeTemporaryDatabaseActive()).rejects.toThrow();
  expect(read('platform.sqlite')).toBe('active');
});

test('the shipped content becomes the active one', async () => {
  writeFileSync(`${FileSystem.packageFolder}/platform.sqlite`, 'shipped');
  await FileSystem.installShippedDatabase('platform');
  expect(read('platform.sqlite')).toBe('shipped');
});
