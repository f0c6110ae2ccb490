import { spawnSync } from 'node:child_process';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  renameSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root } from './bundler/paths';

const clone = mkdtempSync(join(tmpdir(), 'nave-install-'));
afterAll(() => rmSync(clone, { recursive: true }));

/** Removes what was there, as `npm ci` does. What it installs is this Node.js. */
const npm = `#!/bin/sh
rm -rf node_modules
mkdir -p node_modules/.bin
touch node_modules/.package-lock.json
case "$PWD" in */scripts/node) cp "${process.execPath}" node_modules/.bin/node ;; esac
`;

function install(node: string, needed: string): string {
  writeFileSync(join(clone, 'package.json'), JSON.stringify({ engines: { node: `>=${needed}` } }));
  const env = { ...process.env, PATH: `${clone}:${process.env.PATH}` };
  const { stdout, stderr } = spawnSync(node, [join(clone, 'scripts/install.mjs')], { encoding: 'utf8', env });
  return stdout + stderr;
}

const isLinuxPc = process.platform === 'linux' && process.arch === 'x64';

(isLinuxPc ? test : test.skip)(
  'the Node.js that the project brings outlasts newer packages, and linked packages stay as they are',
  () => {
    const ownNode = join(clone, 'node_modules/.bin/node');
    const lockFile = join(clone, 'package-lock.json');
    mkdirSync(join(clone, 'scripts/node'), { recursive: true });
    copyFileSync(join(root, 'scripts/install.mjs'), join(clone, 'scripts/install.mjs'));
    writeFileSync(join(clone, 'npm'), npm, { mode: 0o755 });
    writeFileSync(lockFile, '{}');

    expect(install(process.execPath, '99.0')).toMatch(/Installing packages .*\n.*Installing Node.js/);
    expect(existsSync(ownNode)).toBe(true);
    expect(install(ownNode, '20.0')).toBe('');

    const later = new Date(Date.now() + 60_000);
    utimesSync(lockFile, later, later);
    expect(install(ownNode, '20.0')).toMatch(/^Installing packages .*\n$/);
    expect(existsSync(ownNode)).toBe(true);

    const borrowed = join(clone, 'packages');
    renameSync(join(clone, 'node_modules'), borrowed);
    symlinkSync(borrowed, join(clone, 'node_modules'));
    utimesSync(lockFile, new Date(later.getTime() + 60_000), new Date(later.getTime() + 60_000));
    expect(install(ownNode, '20.0')).toBe('');
    expect(existsSync(ownNode)).toBe(true);
  },
);
