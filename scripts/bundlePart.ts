// Bundles a part of the app with the browser's halves of the platform, for pages that hold nothing else.
import { join, sep } from 'node:path';
import { transformFileAsync } from '@babel/core';
import { build, type Plugin } from 'esbuild';
import { root } from './buildWeb';

/** Compiles components as the app's own build does. It takes its time, and only changes how fast they draw. */
export const reactCompiler: Plugin = {
  name: 'React Compiler',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\.tsx$|[\\/]use\w+\.ts$/ }, async ({ path }) => {
      if (path.includes(`${sep}node_modules${sep}`)) return undefined;
      const compiled = await transformFileAsync(path, {
        configFile: false,
        parserOpts: { plugins: path.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
        plugins: ['react-compiler'],
      });
      return { contents: compiled?.code ?? '', loader: 'default' };
    }),
};

/** `file` is named from the root on; what it exports becomes `window[name]`. */
export async function bundlePart(
  file: string,
  name?: string,
  plugins: Plugin[] = [],
): Promise<{ script: string; style: string }> {
  const { outputFiles } = await build({
    entryPoints: [join(root, file)],
    bundle: true,
    write: false,
    outdir: '/',
    format: 'iife',
    globalName: name,
    plugins,
    target: 'es2022',
    jsx: 'automatic',
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
    loader: { '.png': 'dataurl', '.ttf': 'dataurl', '.woff2': 'dataurl' },
    define: {
      'process.env': '{}',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
      'process.env.EXPO_PUBLIC_ENV_FILE': '".env.production"',
      __DEV__: 'false',
      global: 'window',
    },
  });
  const ending = (end: string) => outputFiles.find(({ path }) => path.endsWith(end))?.text ?? '';
  return { script: ending('.js'), style: ending('.css') };
}

/** The worker that holds the browser's database engine; a page looks for it at `./worker`. */
export async function bundleDatabaseWorker(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [join(root, 'node_modules/expo-sqlite/web/worker.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    platform: 'browser',
    loader: { '.wasm': 'dataurl' },
  });
  return outputFiles[0]!.text;
}
