// Runs parts of the app in a browser without the app around them.
import { join } from 'node:path';
import { build } from 'esbuild';
import type { Page } from 'playwright-core';
import { root } from '../../scripts/buildWeb';

/** Bundles a file of this folder, with the browser's twins, into the page; its exports become `window.bench`. */
export async function loadInto(page: Page, file: string): Promise<void> {
  const { outputFiles } = await build({
    entryPoints: [join(root, 'bench', file)],
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'bench',
    target: 'es2022',
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
    define: {
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_PUBLIC_ENV_FILE': '".env.production"',
    },
  });
  await page.addScriptTag({ content: outputFiles[0]!.text });
}
