// Installs the packages when they are missing or older than the lock file, and on Linux also Node.js if it is too
// old for them. Plain JavaScript, so that a fresh clone needs nothing else. package.json runs it before the main scripts.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readFileSync, rmSync, statSync, symlinkSync, utimesSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const lockFile = join(root, 'package-lock.json');
// npm writes this file with each install that went through, a moment before the lock file itself.
const packages = join(root, 'node_modules');
const installed = join(packages, '.package-lock.json');
const sameInstall = 10_000;

const ownNode = join(root, 'scripts', 'node');
// `npm run` and `npx` look for programs here first.
const nodeCommand = join(root, 'node_modules', '.bin', 'node');

const { engines } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const [neededMajor, neededMinor] = engines.node.match(/\d+/g).map(Number);
const [major, minor] = process.versions.node.split('.').map(Number);
const isNodeTooOld = major < neededMajor || (major === neededMajor && minor < neededMinor);
const canBringNode = process.platform === 'linux' && process.arch === 'x64';

function installPackages(folder) {
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: folder,
    stdio: 'inherit',
    // npm is a command file on Windows, which only a shell starts.
    shell: process.platform === 'win32',
  });
  if (status === 0) return;
  console.error(
    'The packages could not be installed. Is the network there? Then try the same command again.',
  );
  process.exit(status ?? 1);
}

if (isNodeTooOld && !canBringNode) {
  console.error(
    `This needs Node.js ${neededMajor}.${neededMinor} or later, and here is ${process.versions.node}. Install the current version from https://nodejs.org.`,
  );
  process.exit(1);
}

// A worktree may link to the packages of another checkout. npm would delete those through the link.
const areBorrowed = lstatSync(packages, { throwIfNoEntry: false })?.isSymbolicLink();
const isOutdated = () => statSync(installed).mtimeMs + sameInstall < statSync(lockFile).mtimeMs;
if (!areBorrowed && (!existsSync(installed) || isOutdated())) {
  console.log('Installing packages (once, a few minutes) …');
  installPackages(root);
  const now = new Date();
  utimesSync(installed, now, now);
}

if (isNodeTooOld) {
  console.log(`Installing Node.js for this project, since ${process.versions.node} is too old for it …`);
  installPackages(ownNode);
}
// Once the link is there, this script itself runs with the newer version. Installing the packages removes the link.
if ((isNodeTooOld || process.execPath.startsWith(ownNode)) && !existsSync(nodeCommand)) {
  rmSync(nodeCommand, { force: true });
  symlinkSync('../../scripts/node/node_modules/.bin/node', nodeCommand);
}
