// Installs the packages when they are missing or older than the lock file. Plain Node.js, so that a fresh
// clone needs nothing else. package.json runs it before the main scripts.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync, utimesSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const lockFile = join(root, 'package-lock.json');
// npm writes this file with each install that went through, a moment before the lock file itself.
const installed = join(root, 'node_modules', '.package-lock.json');
const sameInstall = 10_000;

if (!existsSync(installed) || statSync(installed).mtimeMs + sameInstall < statSync(lockFile).mtimeMs) {
  console.log('Installing packages (once, a few minutes) …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    // npm is a command file on Windows, which only a shell starts.
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error(
      'The packages could not be installed. Is the network there? Then try the same command again.',
    );
    process.exit(status ?? 1);
  }
  const now = new Date();
  utimesSync(installed, now, now);
}
