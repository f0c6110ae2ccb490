// The functions of `expo-file-system/legacy`, with its downloads.
import * as fs from 'node:fs';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { setTimeout as pause } from 'node:timers/promises';
import type { Any, NativeModule, Phone } from '@/phones/types';
import { toPath } from './paths';

/** `SessionType` in `FileSystemLegacyRecords.swift`. */
const foreground = 1;

export const legacyFiles = ({ os, network, emitExpo }: Phone): NativeModule => {
  const running = new Map<string, AbortController>();

  /** Resolves with null when it is cancelled: `downloadResumableTask` on Android, `didCompleteWithError` on iOS. */
  async function download(url: string, uri: string, id?: string, options: Any = {}) {
    const controller = new AbortController();
    if (id) running.set(id, controller);
    // Android writes to the file itself, so that a part of it can be left. iOS moves a finished one there.
    const file = os === 'android' ? toPath(uri) : `${toPath(uri)}.download`;
    try {
      // `createUrlSession` in `NetworkingHelpers.swift`.
      const waitsForConnection = os === 'ios' && options.sessionType !== foreground;
      while (waitsForConnection && !network.isOnline)
        await pause(10, undefined, { signal: controller.signal });
      const response = await network.fetch(url, { signal: controller.signal });
      const total = Number(response.headers.get('content-length') ?? -1);
      let written = 0;
      const body = Readable.from(response.body ?? []).on('data', (part: Uint8Array) => {
        written += part.length;
        const data = { totalBytesWritten: written, totalBytesExpectedToWrite: total };
        if (id) emitExpo('ExponentFileSystem', 'expo-file-system.downloadProgress', { uuid: id, data });
      });
      await pipeline(body, fs.createWriteStream(file));
      if (os === 'ios') fs.renameSync(file, toPath(uri));
      return { uri, status: response.status, headers: Object.fromEntries(response.headers), md5: null };
    } catch (error) {
      if (os === 'ios') fs.rmSync(file, { force: true });
      if (controller.signal.aborted) return null;
      throw error;
    } finally {
      if (id) running.delete(id);
    }
  }

  return {
    downloadAsync: (url: string, uri: string, options: Any) => download(url, uri, undefined, options),
    downloadResumableStartAsync: (url: string, uri: string, id: string, options: Any) =>
      download(url, uri, id, options),
    networkTaskCancelAsync: async (id: string) => running.get(id)?.abort(),
    async getInfoAsync(uri: string) {
      const path = toPath(uri);
      if (!fs.existsSync(path)) return { exists: false, isDirectory: false };
      const { size, mtimeMs } = fs.statSync(path);
      const isDirectory = fs.statSync(path).isDirectory();
      return { exists: true, isDirectory, uri, size, modificationTime: mtimeMs / 1000 };
    },
    readAsStringAsync: async (uri: string, { encoding = 'utf8' }: Any) =>
      fs.readFileSync(toPath(uri), encoding),
    writeAsStringAsync: async (uri: string, text: string, { encoding = 'utf8' }: Any) =>
      fs.writeFileSync(toPath(uri), text, encoding),
    deleteAsync: async (uri: string, { idempotent = false }: Any) =>
      fs.rmSync(toPath(uri), { recursive: true, force: idempotent }),
    makeDirectoryAsync: async (uri: string, { intermediates = false }: Any) =>
      void fs.mkdirSync(toPath(uri), { recursive: intermediates }),
    readDirectoryAsync: async (uri: string) => fs.readdirSync(toPath(uri)),
    copyAsync: async ({ from, to }: Any) => fs.cpSync(toPath(from), toPath(to), { recursive: true }),
    moveAsync: async ({ from, to }: Any) => fs.renameSync(toPath(from), toPath(to)),
  };
};
