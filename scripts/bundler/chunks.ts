// Which chunks of the browser's app are loaded together.
import { join } from 'node:path';
import type { OutputAsset, OutputChunk, Plugin } from 'rolldown';
import { root } from './paths';
import { checkStart } from './startGuard';

type Output = readonly (OutputChunk | OutputAsset)[];

const appRoot = join(root, 'app/shell/start/AppRoot.tsx');

/** The chunks that hold these modules, and all that they import statically. */
function chunksLoadedWith(output: Output, modules: string[]): OutputChunk[] {
  const chunks = output.filter(file => file.type === 'chunk');
  const found = new Set(chunks.filter(chunk => chunk.moduleIds.some(id => modules.includes(id))));
  for (const { imports } of found) {
    for (const chunk of chunks) if (imports.includes(chunk.fileName)) found.add(chunk);
  }
  return [...found];
}

/** What every start loads, with or without a church. */
export const firstChunks = (output: Output, entry: string) => chunksLoadedWith(output, [entry, appRoot]);

export const guardStart = (projectRoot = root): Plugin => ({
  name: 'start guard',
  generateBundle(_, bundle) {
    checkStart({
      root: projectRoot,
      modules: [...this.getModuleIds()],
      importsOf: id => this.getModuleInfo(id)?.importedIds ?? [],
      loadedWith: entries =>
        chunksLoadedWith(Object.values(bundle), entries).flatMap(chunk => chunk.moduleIds),
    });
  },
});
