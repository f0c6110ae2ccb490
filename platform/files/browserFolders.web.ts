// Files and folders in the browser's origin private file system (OPFS).
import type { Folders } from './types';

/** Folders that give and take a file's content as well. */
export interface WritableFolders extends Omit<Folders, 'documentsFolder' | 'packageFolder'> {
  read(path: string): Promise<Uint8Array<ArrayBuffer>>;
  /** The file without reading it into memory. */
  open(path: string): Promise<Blob>;
  write(path: string, content: Blob): Promise<void>;
}

/** Browsers can move a file before the compiler knows of it; folders they can't. */
type MovableHandle = (FileSystemFileHandle | FileSystemDirectoryHandle) & {
  move?(folder: FileSystemDirectoryHandle, name: string): Promise<void>;
};

const namesIn = (path: string) => path.split('/').filter(Boolean);

async function openFolder(names: string[], { create = false } = {}): Promise<FileSystemDirectoryHandle> {
  let folder = await navigator.storage.getDirectory();
  for (const [depth, name] of names.entries()) {
    // The folder at the top is the app's own, and always there.
    folder = await folder.getDirectoryHandle(name, { create: create || depth === 0 });
  }
  return folder;
}

/** The folder that holds an entry, and the entry if it is there. */
async function find(path: string) {
  const names = namesIn(path);
  const name = names.pop() ?? '';
  const folder = await openFolder(names).catch(error => {
    if (error instanceof DOMException && error.name === 'NotFoundError') return undefined;
    throw error;
  });
  for await (const [found, entry] of folder?.entries() ?? []) if (found === name) return { folder, entry };
  return undefined;
}

export const browserFolders: WritableFolders = {
  async list(folder) {
    const names: string[] = [];
    for await (const name of (await openFolder(namesIn(folder))).keys()) names.push(name);
    return names;
  },
  exists: async path => (await find(path)) !== undefined,
  makeFolder: async folder => void (await openFolder(namesIn(folder), { create: true })),
  async copy(from, to) {
    const entry = (await find(from))?.entry;
    if (!entry) throw new Error(`There is nothing at ${from}`);
    if (entry.kind === 'file') {
      await browserFolders.write(to, await entry.getFile());
      return;
    }
    await browserFolders.remove(to);
    await browserFolders.makeFolder(to);
    for await (const name of entry.keys()) await browserFolders.copy(`${from}/${name}`, `${to}/${name}`);
  },
  async move(from, to) {
    const entry = (await find(from))?.entry as MovableHandle | undefined;
    if (entry?.kind === 'file' && entry.move) {
      const names = namesIn(to);
      const name = names.pop() ?? '';
      // In one step: the target is the old file or the new one, also when the page is closed meanwhile.
      await entry.move(await openFolder(names), name);
      return;
    }
    await browserFolders.copy(from, to);
    await browserFolders.remove(from);
  },
  async remove(path) {
    const found = await find(path);
    await found?.folder?.removeEntry(found.entry.name, { recursive: true });
  },
  read: async path => new Uint8Array(await (await browserFolders.open(path)).arrayBuffer()),
  async open(path) {
    const entry = (await find(path))?.entry;
    if (entry?.kind !== 'file') throw new Error(`There is no file at ${path}`);
    return entry.getFile();
  },
  async write(path, content) {
    const names = namesIn(path);
    const name = names.pop() ?? '';
    const file = await (await openFolder(names)).getFileHandle(name, { create: true });
    const target = await file.createWritable();
    try {
      await target.write(content);
      // The new content only replaces the old one here.
      await target.close();
    } catch (error) {
      await target.abort().catch(() => {});
      throw error;
    }
  },
};
