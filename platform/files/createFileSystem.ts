// The file system's logic, shared by the native, web and fake implementations.

import { failWhenStalled } from './failWhenStalled';
import type { DownloadResponse, FileSystemBridge, Folders } from './types';

/** What each place brings: its folders, and ways to fill a file. */
export interface Disk extends Folders {
  size(path: string): Promise<number>;
  mimeType(path: string): Promise<string>;
  /** Writes the response's body, whatever its status. */
  download(
    url: string,
    path: string,
    onBytes: (written: number) => void,
    signal: AbortSignal,
    inBackground?: boolean,
  ): Promise<DownloadResponse>;
  copyShippedFile(name: string, path: string): Promise<void>;
}

export function createFileSystem(disk: Disk): FileSystemBridge {
  /** Writes a file that is there when it is whole, and otherwise not at all. */
  async function fill<Result>(path: string, write: () => Promise<Result>) {
    try {
      return await write();
    } catch (error) {
      await disk.remove(path).catch(left => console.warn(`${path} can't be deleted`, left));
      throw error;
    }
  }

  return {
    ...disk,
    downloadFile: (url, path, { signal: cancellation, onBytes, inBackground } = {}) =>
      fill(path, async () => {
        const response = await failWhenStalled((keepAlive, signal) => {
          const report = (written: number) => {
            keepAlive(written);
            onBytes?.(written);
          };
          return disk.download(url, path, report, signal, inBackground);
        }, cancellation);
        // The last step of a transfer, writing the file, can't be interrupted everywhere.
        if (cancellation?.aborted) throw new Error('The download was aborted');
        return response;
      }),
    copyShippedFile: (name, path) => fill(path, () => disk.copyShippedFile(name, path)),
  };
}
