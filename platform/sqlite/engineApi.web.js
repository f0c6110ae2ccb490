// expo-sqlite's JavaScript API over the wasm engine, with a working `deserialize`, which also takes a file, and with
// databases that can be opened at the same time. The bundlers redirect to this file.
import { serializePromise } from '@/lib/async/serializePromise';
import { browserFolders } from '@/platform/files/browserFolders';
import * as SQLite from '../../node_modules/expo-sqlite/web/wa-sqlite/sqlite-api';
import { openDisk } from './engineFiles.web.js';

export * from '../../node_modules/expo-sqlite/web/wa-sqlite/sqlite-api';

const flags = SQLite.SQLITE_DESERIALIZE_FREEONCLOSE | SQLite.SQLITE_DESERIALIZE_RESIZEABLE;

/**
 * The file that the page will open first, if it knows that when it starts this worker (loadChunk.browser.js). It takes a
 * while to read, and the app's script is still loading.
 */
let expected = self.name
  ? readAhead(self.name).catch(() => undefined) // It may be missing, or be replaced while it is read.
  : undefined;

async function readAhead(path) {
  const file = await browserFolders.open(path);
  return { file, content: await file.arrayBuffer() };
}

async function readOnce(file) {
  const ahead = expected;
  expected = undefined;
  const { file: found, content } = (await ahead) ?? {};
  const isSame = found?.size === file.size && found.lastModified === file.lastModified;
  return isSame ? content : file.arrayBuffer();
}

/** The files that are being read. */
const reading = new WeakMap();

// The engine takes a while to start, and the file is read meanwhile.
self.addEventListener('message', ({ data }) => {
  const file = data.data?.serializedData;
  if (file instanceof Blob) reading.set(file, readOnce(file));
});

async function readFile(file) {
  const bytes = new Uint8Array(await reading.get(file));
  // A file that says it has a log beside it can't be opened from memory.
  if (bytes.length > 19) bytes.fill(1, 18, 20);
  return bytes;
}

/**
 * sqlite3_deserialize takes two 64-bit sizes, which this wasm build splits into low and high halves. The package
 * passes one argument for each, so SQLite sees an enormous file and no flags: it never frees the buffer, and it
 * can't tell that a file is truncated.
 */
export function Factory(module) {
  const sqlite3 = SQLite.Factory(module);
  const deserialize = module.cwrap('sqlite3_deserialize', 'number', [
    'number',
    'string',
    ...Array(6).fill('number'),
  ]);

  // Every new connection is returned through the same address, which has to be read before the next one is opened.
  const open = serializePromise(sqlite3.open_v2);
  sqlite3.open_v2 = async (name, ...options) => {
    if (name !== ':memory:') await openDisk();
    return open(name, ...options);
  };

  sqlite3.deserialize = async (database, schema, content) => {
    const bytes = content instanceof Blob ? await readFile(content) : content;
    const size = bytes.byteLength;
    // SQLite returns no memory for zero bytes.
    const buffer = module._sqlite3_malloc(Math.max(size, 1));
    if (!buffer) throw new SQLite.SQLiteError('Out of memory', SQLite.SQLITE_NOMEM);
    module.HEAPU8.set(bytes, buffer);
    // SQLite owns the buffer from here on, also when the call fails.
    const result = deserialize(database, schema, buffer, size, 0, size, 0, flags);
    if (result !== SQLite.SQLITE_OK) throw new SQLite.SQLiteError('sqlite3_deserialize failed', result);
    return result;
  };
  return sqlite3;
}
