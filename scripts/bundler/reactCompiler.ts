// Runs React Compiler on our components and hooks. Babel is the slow part of a build, so its output is cached.
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { transformAsync } from '@babel/core';
import { version } from 'babel-plugin-react-compiler/package.json';
import type { Plugin } from 'rolldown';
import { hashOf, root } from './paths';

const cache = join(root, 'build', 'cache', `reactCompiler-${hashOf(version + readFileSync(__filename))}`);

/** Stories read their knobs while they render; compiled, they would do so only once. */
const skipped = /^(node_modules|catalogue)[\\/]/;

const hookCall = /\buse[A-Z0-9(]/;

async function compile(code: string, filename: string): Promise<string> {
  const compiled = await transformAsync(code, {
    filename,
    configFile: false,
    babelrc: false,
    browserslistConfigFile: false,
    parserOpts: { plugins: filename.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: ['react-compiler'],
  });
  if (typeof compiled?.code !== 'string') throw new Error(`Babel returned no code for ${filename}`);
  return compiled.code;
}

export const reactCompiler = (): Plugin => ({
  name: 'React Compiler',
  transform: {
    filter: { id: /\.tsx?$/ },
    async handler(code, id) {
      const file = relative(root, id);
      if (skipped.test(file) || !(file.endsWith('.tsx') || hookCall.test(code))) return null;
      const cached = join(cache, hashOf(file + code));
      if (existsSync(cached)) return readFileSync(cached, 'utf8');
      const compiled = await compile(code, id);
      // Renamed into place, so that a build running beside this one never reads half a file.
      mkdirSync(cache, { recursive: true });
      writeFileSync(`${cached}-${process.pid}`, compiled);
      renameSync(`${cached}-${process.pid}`, cached);
      return compiled;
    },
  },
});
