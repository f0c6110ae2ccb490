import { once } from 'node:events';
import { readFileSync, writeFileSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { FileSystem } from '.';
import { fakeFileSystem } from './index.fake';

const path = `${FileSystem.documentsFolder}/file`;

let server: Server;
let address: string;
let onSlowRequest: (response: ServerResponse) => void;

beforeAll(done => {
  server = createServer((request, response) => {
    if (request.url === '/refused') response.writeHead(403).end('no');
    else if (request.url === '/slow') onSlowRequest(response);
    else if (request.url === '/cut') {
      response.writeHead(200, { 'content-length': 1000 }).write('only the beginning');
      setTimeout(() => response.destroy(), 20);
    } else response.end(`content of ${request.url}`);
  }).listen(0, '127.0.0.1', () => {
    address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    done();
  });
});
afterAll(done => void server.close(done));

beforeEach(() => fakeFileSystem.reset());

test('a download writes what the server sends, whatever the status', async () => {
  const written: number[] = [];
  const onBytes = (bytes: number) => written.push(bytes);
  expect(await FileSystem.downloadFile(`${address}/new`, path, { onBytes })).toMatchObject({ status: 200 });
  expect([written.at(-1), readFileSync(path, 'utf8')]).toEqual([15, 'content of /new']);
  expect(await FileSystem.downloadFile(`${address}/refused`, path)).toMatchObject({ status: 403 });
  expect(readFileSync(path, 'utf8')).toBe('no');
});

test.each([
  ['cut off', () => `${address}/cut`],
  ['without a server', () => 'http://127.0.0.1:1/'],
])('a download that is %s leaves no file', async (_, url) => {
  await expect(FileSystem.downloadFile(url(), path)).rejects.toThrow();
  expect(await FileSystem.list(FileSystem.documentsFolder)).toEqual([]);
});

describe('a stalled download', () => {
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] }));
  afterEach(() => jest.useRealTimers());

  test.each([0, 3])('fails 60 s after the last of %i chunks', async chunks => {
    const onFailure = jest.fn();
    let onBytes = (_: number) => {};
    const download = FileSystem.downloadFile(`${address}/slow`, path, {
      onBytes: bytes => onBytes(bytes),
    }).catch(onFailure);
    const response = await new Promise<ServerResponse>(resolve => {
      onSlowRequest = resolve;
    });
    const disconnected = once(response, 'close');
    for (let sent = 0; sent < chunks; sent++) {
      await jest.advanceTimersByTimeAsync(50_000);
      await new Promise<number>(resolve => {
        onBytes = resolve;
        response.write('x');
      });
    }
    await jest.advanceTimersByTimeAsync(59_000);
    expect(onFailure).not.toHaveBeenCalled();

    await jest.advanceTimersByTimeAsync(2000);
    await Promise.all([download, disconnected]);
    expect(onFailure).toHaveBeenCalledTimes(1);
    expect(await FileSystem.list(FileSystem.documentsFolder)).toEqual([]);
    expect(jest.getTimerCount()).toBe(0);
  });
});

test('a file that came with the app is copied', async () => {
  writeFileSync(`${FileSystem.packageFolder}/shipped`, 'shipped');
  await FileSystem.copyShippedFile('shipped', path);
  expect(readFileSync(path, 'utf8')).toBe('shipped');
  await expect(FileSystem.copyShippedFile('missing', path)).rejects.toThrow();
});
