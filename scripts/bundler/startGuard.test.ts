// Bundles a small app, to show that the build fails when its start imports something heavy.
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { root } from './paths';

let folder: string;
beforeEach(() => {
  folder = realpathSync(mkdtempSync(join(tmpdir(), 'start-guard-')));
});
afterEach(() => rmSync(folder, { recursive: true }));

const app = {
  'index.ts': "import('./app/shell/start/AppRoot');",
  'app/shell/start/AppRoot.tsx': `
    import '../../slice';
    import('../../lifecycle/finder/Onboarding');`,
  'app/lifecycle/finder/Onboarding.tsx': 'console.log("finder");',
  'node_modules/luxon/index.js': 'console.log("luxon");',
  'hmt/index.ts': "import './core/host/theme'; import('./core/store');",
  'hmt/core/host/theme.ts': 'console.log("theme");',
  'hmt/core/store.ts': 'console.log("store");',
};

// Jest can't load Rolldown, which is an ES module with native code.
const buildScript = `
  const folder = process.argv[1];
  const plugins = [require('./scripts/bundler/chunks.ts').guardStart(folder)];
  require('rolldown').build({ input: folder + '/index.ts', write: false, plugins });`;

function buildWithSlice(slice: string) {
  for (const [name, text] of Object.entries({ ...app, 'app/slice.ts': slice })) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
  return spawnSync(process.execPath, ['--import', 'tsx', '-e', buildScript, folder], {
    cwd: root,
    encoding: 'utf8',
  });
}

test.each([
  ['luxon', 'node_modules/luxon/index.js'],
  ['../hmt/core/store', 'hmt/core/store.ts'],
])('a slice that imports %s fails the build, which names the chain', (request, file) => {
  const { status, stderr } = buildWithSlice(`import '${request}';`);
  expect(stderr).toContain(`app/shell/start/AppRoot.tsx\n  → app/slice.ts\n  → ${file}`);
  expect(status).toBe(1);
});

test("lazy imports pass, and so does the module's provider", () => {
  expect(buildWithSlice("import '../hmt'; import('luxon');")).toMatchObject({ status: 0 });
});
