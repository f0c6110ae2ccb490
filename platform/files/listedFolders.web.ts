// Fallback where OPFS is unavailable: files as IndexedDB entries, keyed by path.
import { browserStore } from '@/platform/keyValue/browserStore';
import type { WritableFolders } from './browserFolders';

type Entry = Blob | 'folder';

export function listedFolders(): WritableFolders {
  const store = browserStore('files', 'strict');
  const find = (path: string) => store.read<Entry | undefined>(entries => entries.get(path));
  const open = async (path: string) => {
    const entry = await find(path);
    if (!(entry instanceof Blob)) throw new Error(`There is no file at ${path}`);
    return entry;
  };
  const withContents = async (path: string) => {
    const paths = (await store.read(entries => entries.getAllKeys())) as string[];
    return paths.filter(it => it === path || it.startsWith(`${path}/`));
  };

  /** In one step, so that the target is the old one or the new one whenever the page is closed. */
  async function transfer(from: string, to: string, { isMoved }: { isMoved: boolean }) {
    const paths = await withContents(from);
    if (paths.length === 0) throw new Error(`There is nothing at ${from}`);
    const contents = await Promise.all(paths.map(find));
    const obsolete = [...(await withContents(to)), ...(isMoved ? paths : [])];
    await store.write(entries => {
      for (const path of obsolete) entries.delete(path);
      for (const [index, path] of paths.entries()) entries.put(contents[index], to + path.slice(from.length));
    });
  }

  return {
    list: async folder =>
      (await withContents(folder))
        .map(path => path.slice(folder.length + 1))
        .filter(name => name && !name.includes('/')),
    exists: async path => (await find(path)) !== undefined,
    makeFolder: folder =>
      store.write(entries => {
        for (let path = folder; path; path = path.slice(0, path.lastIndexOf('/')))
          entries.put('folder', path);
      }),
    copy: (from, to) => transfer(from, to, { isMoved: false }),
    move: (from, to) => transfer(from, to, { isMoved: true }),
    async remove(path) {
      const paths = await withContents(path);
      await store.write(entries => {
        for (const it of paths) entries.delete(it);
      });
    },
    open,
    read: async path => new Uint8Array(await (await open(path)).arrayBuffer()),
    write: (path, content) => store.write(entries => entries.put(content, path)),
  };
}
