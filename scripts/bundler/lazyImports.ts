// Routes every import() of a chunk through the page's `loadChunk`, with the list of files that it needs.
import { posix } from 'node:path';
import type { Plugin, RenderedChunk } from 'rolldown';

function filesNeededBy(fileName: string, chunks: Record<string, RenderedChunk>): Set<string> {
  const files = new Set([fileName]);
  for (const file of files) for (const imported of chunks[file]?.imports ?? []) files.add(imported);
  return files;
}

export const lazyImports = (): Plugin => ({
  name: 'lazy imports',
  renderChunk(code, { fileName, dynamicImports }, _, { chunks }) {
    if (!dynamicImports.length) return null;
    const loaded = filesNeededBy(fileName, chunks);
    return code.replace(/\bimport\("(\.\/[^"]+)"\)/g, (call, path) => {
      const needed = [...filesNeededBy(posix.join(posix.dirname(fileName), path), chunks)];
      const missing = needed.filter(file => !loaded.has(file) && !chunks[file]?.isEntry);
      return `loadChunk(${JSON.stringify(missing.map(file => `/${file}`))}, () => ${call})`;
    });
  },
});
