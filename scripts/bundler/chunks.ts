// Which chunks of the browser's app are loaded together.
import { join } from 'node:path';
import type { OutputAsset, OutputChunk } from 'rolldown';
import { root } from './paths';

type Output = readonly (OutputChunk | OutputAsset)[];

const appRoot = join(root, 'app/shell/start/AppRoot.tsx');

const chunksOf = (output: Output) => output.filter(file => file.type === 'chunk');

/** These chunks, and all that they import statically. */
export function withImports(output: Output, chunks: OutputChunk[]): OutputChunk[] {
  const found = new Set(chunks);
  for (const { imports } of found) {
    for (const chunk of chunksOf(output)) if (imports.includes(chunk.fileName)) found.add(chunk);
  }
  return [...found];
}

/** What every start loads. */
export const startChunks = (output: Output) =>
  withImports(
    output,
    chunksOf(output).filter(chunk => chunk.isEntry || chunk.moduleIds.includes(appRoot)),
  );
