// Builds the web app into build/web, unless nothing that it is made of has changed since the last time.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { publicEnvironment } from './bundler/browserOptions';
import { root } from './bundler/paths';

export const webBuild = join(root, 'build', 'web');

/** The same code with React's own warnings, the catalogue and the developer tools. */
export const developmentBuild = join(root, 'build', 'webDevelopment');

const folders = ['app', 'catalogue', 'hmt', 'lib', 'platform', 'public', 'scripts/bundler'];
const singleFiles = ['index.ts', 'app.json', 'package-lock.json'];
const leftOut = /\.(test|fake)\.tsx?$|catalogue\/(page|run)\//;

function filesIn(folder: string): string[] {
  if (!existsSync(join(root, folder))) return [];
  return readdirSync(join(root, folder), { withFileTypes: true }).flatMap(entry =>
    entry.isDirectory() ? filesIn(`${folder}/${entry.name}`) : `${folder}/${entry.name}`,
  );
}

/** A hash of all that the app is made of; `settings` are files of another bundler. */
export function fingerprint(settings: string[] = []): string {
  const hash = createHash('sha256').update(JSON.stringify(publicEnvironment()));
  const files = [
    ...folders.flatMap(filesIn).filter(file => !leftOut.test(file)),
    ...singleFiles,
    ...settings,
  ];
  for (const file of files.sort()) hash.update(file).update(readFileSync(join(root, file)));
  return hash.digest('hex');
}

const markName = 'sources.sha256';

/** Builds into the folder, unless it was built from the same sources. */
export async function buildOnce(
  folder: string,
  sources: string,
  build: (folder: string) => Promise<void>,
): Promise<void> {
  const mark = join(folder, markName);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === sources) return;
  // Whoever reads the folder meanwhile never sees half a build, and another run may build as well.
  const fresh = `${folder}-${process.pid}`;
  try {
    await build(fresh);
    writeFileSync(join(fresh, markName), sources);
    rmSync(folder, { recursive: true, force: true });
    renameSync(fresh, folder);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
}

export const buildWeb = async (folder = webBuild): Promise<void> =>
  buildOnce(folder, fingerprint(), async fresh => {
    console.log('Building the app …');
    // Babel takes a while to load, also for those who only want to know where the build is.
    const { bundleApp } = await import('./bundler/bundleApp');
    const { guardStart, regroup } = await import('./bundler/chunks');
    const isForDevelopers = folder === developmentBuild;
    return bundleApp(
      'index.ts',
      fresh,
      isForDevelopers ? { isDevelopment: true, envFile: '.env' } : { plugins: [guardStart()], regroup },
    );
  });
