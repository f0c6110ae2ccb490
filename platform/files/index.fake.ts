// Tests have real files, in a folder of their own. A download goes to the address that it is given.
import { createWriteStream, mkdirSync, rmSync } from 'node:fs';
import { cp, mkdir, readdir, rename, rm, stat } from 'node:fs/promises';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { pipeline } from 'node:stream/promises';
import { contentFiles, type Disk, Refused } from './contentFiles';

const phoneFolder = `${tmpdir()}/phone-${process.pid}`;
const documentsFolder = `${phoneFolder}/documents`;
const packageFolder = `${phoneFolder}/package`;

/** Made when first used, since most tests import this file and need no disk. */
function makeFolders() {
  for (const folder of [documentsFolder, packageFolder]) mkdirSync(folder, { recursive: true });
}

export const fakeFileSystem = {
  /** Calls that fail from now on, each with its error. */
  failing: {} as { [Call in keyof Disk]?: Error },
  /** Leaves the two folders, both empty. */
  reset() {
    fakeFileSystem.failing = {};
    rmSync(phoneFolder, { recursive: true, force: true });
    makeFolders();
  },
};

async function play<Result>(call: keyof Disk, work: () => Promise<Result>): Promise<Result> {
  makeFolders();
  const error = fakeFileSystem.failing[call];
  if (error) throw error;
  return work();
}

const exists = (path: string) =>
  stat(path).then(
    () => true,
    () => false,
  );

/** A folder can't be put over another one. */
const makeRoom = async (from: string, to: string) => {
  if ((await stat(from)).isDirectory()) await rm(to, { recursive: true, force: true });
};

const disk: Disk = {
  documentsFolder,
  packageFolder,
  list: folder => play('list', () => readdir(folder)),
  exists: path => play('exists', () => exists(path)),
  makeFolder: folder => play('makeFolder', async () => void (await mkdir(folder, { recursive: true }))),
  copy: (from, to) =>
    play('copy', async () => {
      await makeRoom(from, to);
      await cp(from, to, { recursive: true });
    }),
  move: (from, to) =>
    play('move', async () => {
      await makeRoom(from, to);
      await rename(from, to);
    }),
  remove: path => play('remove', () => rm(path, { recursive: true, force: true })),
  download: (url, path, onBytes) =>
    play('download', async () => {
      const answer = await new Promise<IncomingMessage>((resolve, reject) => {
        get(url, resolve).on('error', reject);
      });
      if (answer.statusCode !== 200) {
        answer.resume();
        throw new Refused(answer.statusCode ?? 0);
      }
      let written = 0;
      answer.on('data', piece => {
        written += piece.length;
        onBytes(written);
      });
      await pipeline(answer, createWriteStream(path));
    }),
  copyShippedDatabase: (name, path) =>
    play('copyShippedDatabase', () => cp(`${packageFolder}/${name}.sqlite`, path)),
};

export const FileSystem = contentFiles(disk);
