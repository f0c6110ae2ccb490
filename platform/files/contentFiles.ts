// How a church's content arrives and becomes the active one, the same in all three places.
import { convertError } from '../errors/convertError';
import { host } from '../host';
import { serializePromise } from '../serializePromise';
import type { FileSystemBridge, Folders, Transfer } from './types';

/** What each place brings: its folders, and ways to fill a file. */
export interface Disk extends Folders {
  /** Rejects with `Refused` when the server answers with anything but the file. */
  download(url: string, path: string, onBytes: (written: number) => void): Promise<void>;
  copyShippedDatabase(name: string, path: string): Promise<void>;
}

export class Refused extends Error {
  constructor(readonly status: number) {
    super(`The server answered with status ${status}`);
  }
}

export function contentFiles(disk: Disk): FileSystemBridge {
  const active = `${disk.documentsFolder}/platform.sqlite`;
  const temporary = `${disk.documentsFolder}/temp.sqlite`;

  /** A file has its name only when it is whole. */
  async function fill(path: string, write: (part: string) => Promise<void>) {
    const part = `${path}.part`;
    try {
      await write(part);
      await disk.move(part, path);
    } catch (error) {
      await disk.remove(part).catch(left => console.warn(`${part} can't be deleted`, left));
      throw error;
    }
  }

  async function loadDatabaseFromURL(url: string): Promise<Transfer> {
    const start = Date.now();
    let written = 0;
    const transfer = (status?: number): Transfer => ({
      attributes: status ? { StatusCode: String(status) } : {},
      metrics: { Duration: Date.now() - start, BytesWritten: written },
    });
    const onBytes = (bytes: number) => {
      written = bytes;
      host.emit('downloadBytesWritten', bytes);
    };
    try {
      await fill(temporary, part => disk.download(url, part, onBytes));
      return transfer(200);
    } catch (cause) {
      const status = cause instanceof Refused ? cause.status : undefined;
      throw Object.assign(new Error("The content can't be downloaded", { cause }), transfer(status));
    }
  }

  return {
    ...disk,
    installShippedDatabase: name =>
      fill(active, part => disk.copyShippedDatabase(name, part)).catch(convertError),
    loadDatabaseFromURL: serializePromise(loadDatabaseFromURL),
    makeTemporaryDatabaseActive: () => disk.move(temporary, active).catch(convertError),
  };
}
