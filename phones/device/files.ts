// Real files, below the phone's folder.
import { createHash } from 'node:crypto';
import * as fs from 'node:fs';
import { basename, dirname, extname, join } from 'node:path';
import type { Any, Subject } from '@/phones/types';
import { legacyFiles } from './legacyFiles';
import { toPath, toUri } from './paths';

const types: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.sqlite': 'application/vnd.sqlite3',
};

export const files: Subject = phone => {
  const { SharedObject } = phone.classes;
  const places = {
    documentDirectory: toUri(join(phone.folder, 'files'), true),
    cacheDirectory: toUri(join(phone.folder, 'cache'), true),
    bundleDirectory: phone.os === 'android' ? 'asset:///' : toUri(join(phone.folder, 'Nave.app'), true),
  };
  for (const uri of [places.documentDirectory, places.cacheDirectory])
    fs.mkdirSync(toPath(uri), { recursive: true });

  class Path extends SharedObject {
    #uri: string;
    constructor(uri: string) {
      super();
      this.#uri = uri;
    }
    static pathOf = (it: Path) => toPath(it.#uri);
    get uri() {
      return this.#uri;
    }
    get exists() {
      return fs.existsSync(Path.pathOf(this));
    }
    validatePath() {}
    delete() {
      fs.rmSync(Path.pathOf(this), { recursive: true });
    }
    copySync(target: Path, { overwrite = false }: Any = {}) {
      const to = targetOf(this, target);
      fs.cpSync(Path.pathOf(this), to, { recursive: true, force: overwrite, errorOnExist: true });
    }
    async copy(target: Path, options?: Any) {
      Path.prototype.copySync.call(this, target, options);
    }
    moveSync(target: Path, { overwrite = false }: Any = {}) {
      const to = targetOf(this, target);
      if (fs.existsSync(to) && !overwrite) throw new Error(`${to} already exists`);
      fs.renameSync(Path.pathOf(this), to);
      this.#uri = toUri(to);
    }
    async move(target: Path, options?: Any) {
      Path.prototype.moveSync.call(this, target, options);
    }
    rename(name: string) {
      const to = join(dirname(Path.pathOf(this)), name);
      fs.renameSync(Path.pathOf(this), to);
      this.#uri = toUri(to);
    }
  }
  const { pathOf } = Path;

  /** Into a folder, under the same name. */
  const targetOf = (from: Path, target: Path) =>
    target instanceof FileSystemDirectory && target.exists
      ? join(pathOf(target), basename(pathOf(from)))
      : pathOf(target);

  const readText = (file: Path) => fs.readFileSync(pathOf(file), 'utf8');
  const readBase64 = (file: Path) => fs.readFileSync(pathOf(file), 'base64');
  const readBytes = (file: Path) => fs.readFileSync(pathOf(file));
  const write = (file: Path, content: string | Uint8Array, { append = false, encoding = 'utf8' }: Any = {}) =>
    fs.writeFileSync(pathOf(file), typeof content === 'string' ? content : new Uint8Array(content), {
      flag: append ? 'a' : 'w',
      encoding,
    });

  class FileSystemFile extends Path {
    get size() {
      return this.exists ? fs.statSync(pathOf(this)).size : 0;
    }
    get type() {
      return types[extname(pathOf(this))] ?? 'application/octet-stream';
    }
    get modificationTime() {
      return this.exists ? fs.statSync(pathOf(this)).mtimeMs : null;
    }
    get lastModified() {
      return this.modificationTime;
    }
    get md5() {
      return this.exists ? createHash('md5').update(readBytes(this)).digest('hex') : null;
    }
    info() {
      const { exists, uri, size, modificationTime } = this;
      return exists ? { exists, uri, size, modificationTime } : { exists, uri };
    }
    create({ overwrite = false, intermediates = false }: Any = {}) {
      if (intermediates) fs.mkdirSync(dirname(pathOf(this)), { recursive: true });
      fs.writeFileSync(pathOf(this), '', { flag: overwrite ? 'w' : 'wx' });
    }
    textSync() {
      return readText(this);
    }
    async text() {
      return readText(this);
    }
    base64Sync() {
      return readBase64(this);
    }
    async base64() {
      return readBase64(this);
    }
    bytesSync() {
      return readBytes(this);
    }
    async bytes() {
      return readBytes(this);
    }
    writeSync(content: string | Uint8Array, options?: Any) {
      write(this, content, options);
    }
    async write(content: string | Uint8Array, options?: Any) {
      write(this, content, options);
    }
  }

  class FileSystemDirectory extends Path {
    get size() {
      return 0;
    }
    create({ idempotent = false, intermediates = false }: Any = {}) {
      if (idempotent && this.exists) return;
      fs.mkdirSync(pathOf(this), { recursive: intermediates });
    }
    listAsRecords() {
      return fs.readdirSync(pathOf(this), { withFileTypes: true }).map(entry => ({
        isDirectory: entry.isDirectory(),
        uri: toUri(join(pathOf(this), entry.name), entry.isDirectory()),
      }));
    }
  }

  return {
    expo: {
      FileSystem: {
        ...places,
        totalDiskSpace: 128e9,
        availableDiskSpace: 64e9,
        FileSystemFile,
        FileSystemDirectory,
        async downloadFileAsync(url: string, file: Path, options?: Any) {
          const response = await phone.network.fetch(url, { headers: options?.headers });
          if (!response.ok) throw new Error(`Unable to download: response has status ${response.status}`);
          if (file.exists && !options?.idempotent) throw new Error('Destination already exists');
          fs.writeFileSync(pathOf(file), Buffer.from(await response.arrayBuffer()));
          return file.uri;
        },
        info(uri: string) {
          const path = toPath(uri);
          const exists = fs.existsSync(path);
          return { exists, isDirectory: exists ? fs.statSync(path).isDirectory() : null };
        },
      },
      ExponentFileSystem: { ...places, ...legacyFiles(phone) },
    },
  };
};
