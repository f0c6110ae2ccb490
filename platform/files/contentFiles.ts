// Downloads, and staging and activating a church's content file; shared by the native, web and fake
// implementations.

import { serializePromise } from '@/lib/async/serializePromise';
import { convertError } from '@/lib/errors/convertError';
import { host } from '@/platform/host';
import { failWhenStalled } from './failWhenStalled';
import type { DownloadResponse, FileSystemBridge, Folders, Transfer } from './types';

/** What each place brings: its folders, and ways to fill a file. */
export interface Disk extends Folders {
  size(path: string): Promise<number>;
  mimeType(path: string): Promise<string>;
  /** Writes the response's body, whatever its status. One `inBackground` goes on when the user leaves the app. */
  download(
    url: string,
    path: string,
    onBytes: (written: number) => void,
    signal: AbortSignal,
    inBackground?: boolean,
  ): Promise<DownloadResponse>;
  copyShippedDatabase(name: string, path: string): Promise<void>;
}

class Refused extends Error {
  constructor(readonly status: number) {
    super(`The server answered with status ${status}`);
  }
}

/** Throws unless the server answered with the file. */
export function requireFile({ status }: DownloadResponse): void {
  if (status !== 200) throw new Refused(status);
}

/** Milliseconds between two reports of a download's progress. */
const reportInterval = 100;

export function contentFiles(disk: Disk): FileSystemBridge {
  const active = `${disk.documentsFolder}/platform.sqlite`;
  const temporary = `${disk.documentsFolder}/temp.sqlite`;
  const downloaded = `${temporary}.part`;

  /** Writes a file that is there when it is whole, and otherwise not at all. */
  async function fill<Result>(part: string, write: () => Promise<Result>) {
    try {
      return await write();
    } catch (error) {
      await disk.remove(part).catch(left => console.warn(`${part} can't be deleted`, left));
      throw error;
    }
  }

  async function installShippedDatabase(name: string) {
    const part = `${active}.part`;
    await fill(part, async () => {
      await disk.copyShippedDatabase(name, part);
      await disk.move(part, active);
    });
  }

  async function loadDatabaseFromURL(url: string): Promise<Transfer> {
    const start = Date.now();
    let written = 0;
    const transfer = (status?: number): Transfer => ({
      attributes: status ? { StatusCode: String(status) } : {},
      metrics: { Duration: Date.now() - start, BytesWritten: written },
    });
    let reported = { bytes: 0, at: 0 };
    const report = () => {
      reported = { bytes: written, at: Date.now() };
      host.emit('downloadBytesWritten', written);
    };
    const onBytes = (bytes: number) => {
      written = bytes;
      if (Date.now() - reported.at >= reportInterval) report();
    };
    const download = () =>
      failWhenStalled((keepAlive, signal) =>
        disk.download(
          url,
          downloaded,
          bytes => {
            keepAlive(bytes);
            onBytes(bytes);
          },
          signal,
        ),
      );
    try {
      await fill(downloaded, () => download().then(requireFile));
      if (written > reported.bytes) report();
      return transfer(200);
    } catch (cause) {
      const status = cause instanceof Refused ? cause.status : undefined;
      throw Object.assign(new Error("The content can't be downloaded", { cause }), transfer(status));
    }
  }

  const downloadFile: FileSystemBridge['downloadFile'] = (url, path, cancellation) =>
    fill(path, async () => {
      const response = await failWhenStalled(
        (onBytes, signal) => disk.download(url, path, onBytes, signal, true),
        cancellation,
      );
      // The last step of a transfer, writing the file, can't be interrupted everywhere.
      if (cancellation.aborted) throw new Error('The download was aborted');
      return response;
    });

  return {
    ...disk,
    downloadFile,
    installShippedDatabase: name => installShippedDatabase(name).catch(convertError),
    loadDatabaseFromURL: serializePromise(loadDatabaseFromURL),
    stageDownloadedDatabase: () => disk.move(downloaded, temporary).catch(convertError),
    makeTemporaryDatabaseActive: () => disk.move(temporary, active).catch(convertError),
  };
}
