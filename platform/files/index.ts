import { Directory, File } from 'expo-file-system';
import { createDownloadResumable, FileSystemSessionType } from 'expo-file-system/legacy';
import { iphone } from '@/platform/native';
import { createFileSystem, type Disk } from './createFileSystem';
import { documentsFolder, packageFolder } from './nativeFolders';

function find(path: string): File | Directory | undefined {
  return [new Directory(path), new File(path)].find(entry => entry.exists);
}

/** The entry at `from`, and a target of the same kind. A folder would land inside one that is there already. */
function pair(from: string, to: string): [File | Directory, File | Directory] {
  const entry = find(from);
  // Asked to replace something, the phone deletes that first and only then looks for the new one.
  if (!entry) throw new Error(`There is nothing at ${from}`);
  if (entry instanceof File) return [entry, new File(to)];
  find(to)?.delete();
  return [entry, new Directory(to)];
}

function findFile(path: string): File {
  const file = new File(path);
  if (!file.exists) throw new Error(`There is no file at ${path}`);
  return file;
}

/** Apple refuses apps whose backups hold files that can be had again. A file that moves stays excluded. */
async function excludeFromBackup(path: string) {
  await iphone?.excludeFromBackup(path).catch(error => console.warn(`Backups will hold ${path}`, error));
}

const disk: Disk = {
  documentsFolder,
  packageFolder,
  list: async folder => new Directory(folder).list().map(entry => entry.name),
  exists: async path => find(path) !== undefined,
  makeFolder: async folder => new Directory(folder).create({ intermediates: true, idempotent: true }),
  async copy(from, to) {
    const [entry, target] = pair(from, to);
    await entry.copy(target, { overwrite: true });
  },
  async move(from, to) {
    const [entry, target] = pair(from, to);
    await entry.move(target, { overwrite: true });
  },
  remove: async path => find(path)?.delete(),
  size: async path => findFile(path).size,
  mimeType: async path => findFile(path).type ?? '',
  // Only the legacy API gives the response's status and headers.
  async download(url, path, onBytes, signal, inBackground) {
    // An iPhone's background session waits for a connection instead of failing.
    const sessionType = inBackground ? FileSystemSessionType.BACKGROUND : FileSystemSessionType.FOREGROUND;
    const task = createDownloadResumable(url, path, { sessionType }, progress =>
      onBytes(progress.totalBytesWritten),
    );
    const cancel = () =>
      void task.cancelAsync().catch(error => console.warn("A download can't be cancelled", error));
    signal.addEventListener('abort', cancel);
    // Only cancelling removes the task's progress listener; a finished file stays.
    const result = await task.downloadAsync().finally(cancel);
    if (!result) throw new Error('The download was aborted');
    await excludeFromBackup(path);
    const headers = Object.entries(result.headers).map(([name, value]) => [name.toLowerCase(), value]);
    return { status: result.status, headers: Object.fromEntries(headers) };
  },
  async copyShippedFile(name, path) {
    await disk.copy(`${packageFolder}/${name}`, path);
    await excludeFromBackup(path);
  },
};

export const FileSystem = createFileSystem(disk);
