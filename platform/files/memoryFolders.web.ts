// Files that last until the page is closed, for browsers that give it no disk.
import type { WritableFolders } from './browserFolders';

export function memoryFolders(): WritableFolders {
  const entries = new Map<string, Blob | 'folder'>();
  const withContents = (path: string) =>
    [...entries.keys()].filter(entry => entry === path || entry.startsWith(`${path}/`));

  const folders: WritableFolders = {
    list: async folder =>
      withContents(folder)
        .map(path => path.slice(folder.length + 1))
        .filter(name => name && !name.includes('/')),
    exists: async path => entries.has(path),
    async makeFolder(folder) {
      for (let path = folder; path; path = path.slice(0, path.lastIndexOf('/'))) entries.set(path, 'folder');
    },
    async copy(from, to) {
      const paths = withContents(from);
      if (paths.length === 0) throw new Error(`There is nothing at ${from}`);
      await folders.remove(to);
      for (const path of paths) entries.set(to + path.slice(from.length), entries.get(path)!);
    },
    async move(from, to) {
      await folders.copy(from, to);
      await folders.remove(from);
    },
    async remove(path) {
      for (const entry of withContents(path)) entries.delete(entry);
    },
    async read(path) {
      const entry = entries.get(path);
      if (!(entry instanceof Blob)) throw new Error(`There is no file at ${path}`);
      return new Uint8Array(await entry.arrayBuffer());
    },
    async write(path, content) {
      entries.set(path, content);
    },
  };
  return folders;
}
