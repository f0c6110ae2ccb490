// Builds the page that holds one text, by the same tools and settings as the app.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bundleApp } from '@/scripts/bundler/bundleApp';
import { root } from '@/scripts/bundler/paths';

export const emptyBuild = join(root, 'build', 'emptyPage');

export async function buildEmptyPage(): Promise<void> {
  rmSync(emptyBuild, { recursive: true, force: true });
  await bundleApp('bench/emptyPage/index.ts', emptyBuild);
  // An empty page shows no launch screen either.
  const page = join(emptyBuild, 'index.html');
  const html = readFileSync(page, 'utf8').replace('<html', '<html data-started');
  writeFileSync(page, html.replace(/<div id="spinner".*?<\/div>/, ''));
}
