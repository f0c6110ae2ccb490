/*
 * Runs the download sagas inside a complete app store, against a local HTTP server, and checks the
 * list, the files on disk, the analytics events and the messages to the user. A test sets
 * `respond` to choose the server's answer, calls `startApp`, and then dispatches the slice's
 * actions. The fake file system and key-value storage outlive a store, so a second `startApp`
 * within a test acts as the next launch. Hooks reset this shared state before each test.
 */
import { once } from 'node:events';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { waitFor } from '@testing-library/react-native';
import { Analytics } from '@/app/core/analytics/analytics';
import { networkStatusChange } from '@/app/core/store/global';
import { thunkServices } from '@/app/core/store/services';
import { openMyListTab } from '@/app/navigation/openMyListTab';
import { features } from '@/app/shell/start/features';
import { createAppStore } from '@/app/shell/start/store';
import { fakeCrash } from '@/platform/crash/index.fake';
import { FileSystem } from '@/platform/files';
import { fakeFileSystem } from '@/platform/files/index.fake';
import { fakeKeyValue } from '@/platform/keyValue/index.fake';
import { restoreForTest } from '@/platform/savedState/restoreForTest.fake';
import {
  deleteAllDownloads,
  deleteDownload,
  getDownload,
  getDownloadsList,
  startDownload,
} from './audioDownloads';
import { getAudioFilesDir, getAudioFilesPath } from './audioFiles';

/**
 * Ten characters of one byte each, hence the 10 that the tests expect as Content-Length and as
 * file size.
 */
const sound = 'ten bytes.';
let respond: (response: ServerResponse) => void;
/**
 * Looks up `respond` at each request, so a test can change the answer while the server is running.
 */
const server = createServer((_, response) => respond(response));
/**
 * The port is known only once the server listens, so this can't be called while the test tables
 * are built. They hold paths instead.
 */
const urlOf = (path: string) => `http://127.0.0.1:${(server.address() as AddressInfo).port}/${path}`;
/**
 * The folder is missing before the first download and after all downloads are deleted, which
 * counts as no files.
 */
const listFiles = () => (existsSync(getAudioFilesDir()) ? readdirSync(getAudioFilesDir()) : []);
const saveEvent = jest.spyOn(Analytics, 'saveEvent');
const getLastEvent = () => saveEvent.mock.lastCall?.[0];

const serve =
  (type: string, status = 200) =>
  (response: ServerResponse) =>
    response.writeHead(status, { 'Content-Type': type, 'Content-Length': sound.length }).end(sound);

// Port 0 lets the system pick a free one.
beforeAll(() => once(server.listen(0, '127.0.0.1'), 'listening'));
afterAll(() => {
  // Closing the server waits for open connections, and a response that never ends would hold it
  // up.
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  respond = serve('audio/mpeg');
  saveEvent.mockClear();
  fakeFileSystem.reset();
  fakeKeyValue.entries.clear();
  jest.spyOn(console, 'warn').mockImplementation();
});

/**
 * Follows the order of a launch: create the store, restore what was saved, then report the network
 * as available. The download saga gives up at once when the status says offline.
 */
async function startApp() {
  const store = createAppStore(features, thunkServices);
  await restoreForTest(store);
  store.dispatch(networkStatusChange(true));
  const start = (path: string) =>
    store.dispatch(startDownload({ url: urlOf(path), itemUuid: 'talk', title: 'Seeds' }));
  return {
    store,
    start,
    list: () => getDownloadsList(store.getState()),
    async download(path: string) {
      start(path);
      // Falsy covers both outcomes: `inProgress` is false once completed, and undefined once a
      // failure has removed the entry. The caller therefore gets either the finished entry or
      // undefined.
      await waitFor(() => expect(getDownload(store.getState(), urlOf(path))?.inProgress).toBeFalsy());
      return getDownload(store.getState(), urlOf(path));
    },
    /** Resolves once the first bytes are on the disk; the rest never comes. */
    async startEndless(path: string) {
      // Counted before the start, so the wait below works however many files are there already.
      const count = listFiles().length;
      // Listens before the download starts, so that the request can't be missed.
      const request = once(server, 'request');
      // Announces 1000 bytes, sends ten and leaves the response open.
      respond = response => response.writeHead(200, { 'Content-Length': 1000 }).write(sound);
      start(path);
      await waitFor(() => expect(listFiles()).toHaveLength(count + 1));
      // The event's arguments are the request and the response. The response lets a test see when
      // the app closes the connection.
      return (await request)[1] as ServerResponse;
    },
  };
}

// In the second row the media type wins over the URL's ending and gives m4a. In the third, the
// charset keeps the type from matching, so the URL decides: its path ends in mp3, and the dot in
// the query doesn't count.
test.each([
  ['audio/mpeg', 'talk', 'mp3'],
  ['audio/aac', 'talk.aac', 'm4a'],
  ['audio/aac; charset=utf-8', 'talk.mp3?v=1.2', 'mp3'],
])('%s from "%s" is kept as an %s file, and announced', async (type, path, extension) => {
  respond = serve(type);
  const app = await startApp();
  const download = await app.download(path);

  expect(download).toMatchObject({ title: 'Seeds', inProgress: false, fileSize: 10 });
  // The name is a UUID of 36 characters, followed by the extension.
  expect(listFiles()).toEqual([expect.stringMatching(`^[\\da-f-]{36}\\.${extension}$`)]);
  expect(readFileSync(getAudioFilesPath(download?.fileName ?? ''), 'utf8')).toBe(sound);
  expect(getLastEvent()).toEqual({
    event: 'AudioDownloadSucceeded',
    attributes: { URL: urlOf(path), UUID: 'talk' },
    metrics: { ContentLength: 10 },
  });
  expect(app.store.getState().global.bottomToast).toMatchObject({
    isVisible: true,
    message: 'View your downloads',
    onPressAction: openMyListTab('AudioDownloadToast'),
  });
});

test('a file of unannounced length is accepted', async () => {
  // Without a Content-Length there is nothing to compare the file's size with, and the event has
  // no metrics.
  respond = response => response.writeHead(200).end(sound);
  expect(await (await startApp()).download('talk.mp3')).toMatchObject({ fileSize: 10 });
  expect(getLastEvent()?.metrics).toBeUndefined();
});

/**
 * Returns a function, so the failure is set up inside the test. Set while the table is built, it
 * would come before the reset in `beforeEach`.
 */
const fail = (call: keyof typeof fakeFileSystem.failing) => () => {
  fakeFileSystem.failing[call] = new Error('The disk is full');
};
const answerWith = (next: typeof respond) => () => {
  respond = next;
};

// The error page fails by its status, while the file of unknown kind has status 200 but neither a
// known type nor an extension in its URL. The shorter file measures 9 bytes where 10 were
// announced. Only the failed renaming throws past the transfer, hence its general error.
test.each([
  ['an error page', 'talk.mp3', 'partial-download', answerWith(serve('text/html', 404))],
  ['a file of unknown kind', 'talk', 'unknown-extension', answerWith(serve('text/html'))],
  [
    'a connection that is cut',
    'talk.mp3',
    'partial-download',
    answerWith(response =>
      response.writeHead(200, { 'Content-Length': 1000 }).write(sound, () => response.destroy()),
    ),
  ],
  [
    'a file that is shorter than announced',
    'talk.mp3',
    'partial-download',
    () => void jest.spyOn(FileSystem, 'size').mockResolvedValueOnce(9),
  ],
  ['a full disk', 'talk.mp3', 'partial-download', fail('download')],
  ['a failed renaming', 'talk.mp3', 'general-error', fail('move')],
])('%s leaves no entry and no file', async (_, path, Type, arrange) => {
  arrange();
  const app = await startApp();

  expect(await app.download(path)).toBeUndefined();
  // The entry goes first and the file after it, so the files need a wait of their own.
  await waitFor(() => expect(listFiles()).toEqual([]));
  expect(getLastEvent()).toMatchObject({ event: 'AudioDownloadFailed', attributes: { Type } });
  expect(app.store.getState().global.bottomToast.isVisible).toBe(false);
});

test('offline, the user is told and the report names the cause', async () => {
  const app = await startApp();
  app.store.dispatch(networkStatusChange(false));
  // Forgets earlier events, so that the check below covers this download alone.
  saveEvent.mockClear();

  expect(await app.download('talk.mp3')).toBeUndefined();
  expect(app.store.getState().global.dropDownMessage).toBe('Please check the network and try again.');
  expect(saveEvent).not.toHaveBeenCalled();
  expect(fakeCrash.reports.at(-1)?.error).toEqual(new Error('Network is unavailable'));
});

test('deleting removes that file alone, and an entry without a file name removes none', async () => {
  const app = await startApp();
  const [first, second] = [await app.download('first.mp3'), await app.download('second.mp3')];

  app.store.dispatch(deleteDownload({ url: urlOf('third.mp3'), fileName: '' }));
  app.store.dispatch(deleteDownload({ url: urlOf('first.mp3'), fileName: first?.fileName }));

  // The removal runs asynchronously after the dispatch.
  await waitFor(() => expect(listFiles()).toEqual([second?.fileName]));
  expect(app.list()).toEqual([second]);
});

test('deleting all aborts a running transfer, and the next download works', async () => {
  const app = await startApp();
  await app.download('first.mp3');
  // Starts to wait for the close before the deletion, so the event can't slip by.
  const closed = once(await app.startEndless('second.mp3'), 'close');

  app.store.dispatch(deleteAllDownloads());
  await closed;

  expect([app.list(), listFiles()]).toEqual([[], []]);
  // Only the download that was still running is logged as deleted.
  expect(getLastEvent()).toMatchObject({ attributes: { URL: urlOf('second.mp3'), Type: 'deleted' } });
  respond = serve('audio/mpeg');
  // Uses the URL of the aborted transfer again, which shows that the saga still takes new
  // downloads.
  expect(await app.download('second.mp3')).toMatchObject({ fileSize: 10 });
});

test('the next launch drops an interrupted download and keeps the finished one', async () => {
  const killed = await startApp();
  const finished = await killed.download('first.mp3');
  await killed.startEndless('second.mp3');
  // Saves at once instead of waiting for the delayed save. The saved list then has one finished
  // entry and one in progress.
  await killed.store.savedState.save();

  const app = await startApp();

  await waitFor(() => expect(listFiles()).toEqual([finished?.fileName]));
  expect(app.list()).toEqual([finished]);
  expect(saveEvent).toHaveBeenCalledWith({
    event: 'AudioDownloadFailed',
    attributes: { URL: urlOf('second.mp3'), UUID: 'talk', Type: 'partial-download' },
  });
  // Ends the first store's transfer, which a real kill would have ended.
  killed.store.dispatch(deleteAllDownloads());
});

test("a launch deletes files that the saved list doesn't know, unless that list can't be read", async () => {
  const killed = await startApp();
  const finished = await killed.download('first.mp3');
  await killed.store.savedState.save();
  // Neither name is in the saved list, as if the app had been killed before it was saved.
  for (const name of ['just-started', 'just-renamed.mp3']) writeFileSync(getAudioFilesPath(name), sound);

  jest.spyOn(console, 'error').mockImplementation();
  fakeKeyValue.failing = { getItem: new Error('Disk') };
  await (await startApp()).download('second.mp3');
  // The finished file, the two unknown ones and the new download: nothing was removed while the
  // list was unreadable.
  expect(listFiles()).toHaveLength(4);

  fakeKeyValue.failing = {};
  await startApp();
  await waitFor(() => expect(listFiles()).toEqual([finished?.fileName]));
});

test('a phone that is restored from a backup has the list without the files, which a launch drops', async () => {
  const former = await startApp();
  await former.download('first.mp3');
  await former.store.savedState.save();
  // Empties the disk but leaves the key-value storage, so the saved list survives its files.
  fakeFileSystem.reset();

  const app = await startApp();
  await waitFor(() => expect(app.list()).toEqual([]));
  expect(await app.download('first.mp3')).toMatchObject({ fileSize: 10 });
});
