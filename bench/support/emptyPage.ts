// Builds the baseline page, which renders one text, with the same tools and settings as the app.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { expo, expoEnvironment, root } from '@/scripts/buildWeb';

export const emptyBuild = join(root, 'build', 'emptyPage');

export async function buildEmptyPage(): Promise<void> {
  const built = spawnSync(process.execPath, expo('export', '--platform', 'web', '--output-dir', emptyBuild), {
    cwd: join(root, 'bench', 'emptyPage'),
    env: { ...process.env, ...expoEnvironment },
    encoding: 'utf8',
  });
  if (built.status !== 0) throw new Error(`The empty page can't be built:\n${built.stdout}${built.stderr}`);
}
