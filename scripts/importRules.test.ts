import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

const root = join(__dirname, '..');
let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'import-rules-'));
  writeFileSync(join(folder, 'tsconfig.json'), '{ "compilerOptions": { "paths": { "@/*": ["./*"] } } }');
});
afterEach(() => rmSync(folder, { recursive: true }));

function refusedIn(files: Record<string, string>) {
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), text);
  }
  const cruise = join(root, 'node_modules/dependency-cruiser/bin/dependency-cruise.mjs');
  const rules = join(root, '.dependency-cruiser.cjs');
  const { stdout } = spawnSync(process.execPath, [cruise, '.', '--config', rules, '--output-type', 'json'], {
    cwd: folder,
    encoding: 'utf8',
  });
  const { summary } = JSON.parse(stdout);
  return summary.violations.map((it: { rule: { name: string } }) => it.rule.name);
}

const importing = (from: string, to: string) => ({
  [`${from}.ts`]: `import '@/${to}';`,
  [`${to}.ts`]: 'export const value = 1;',
});

test.each([
  ['import-cycle', { 'app/giving/a.ts': "import './b';", 'app/giving/b.ts': "import './a';" }],
  ['upward-import', importing('app/giving/fund', 'app/profile/name')],
  ['upward-import', importing('app/design/button', 'app/shell/start/store')],
  ['upward-import', importing('platform/badge/index', 'app/core/flags')],
  ['upward-import', importing('hmt/core/api', 'app/core/flags')],
  ['upward-import', importing('hmt/core/api', 'hmt/kit/button')],
  ['upward-import', importing('hmt/stacks/groups', 'hmt/index')],
  ['hmt-only-through-index', importing('app/shell/module', 'hmt/core/api')],
  ['folder-missing-from-order', importing('app/shell/root', 'app/unlisted/screen')],
  ['developer-tools-only-through-entry', importing('app/shell/start/store', 'app/settings/dev/menu')],
  ['only-start-up-loads-developer-tools', importing('app/shell/start/store', 'app/settings/dev/entry')],
  ['scanner-is-for-developers', importing('app/profile/codes', 'platform/ui/scanner/index')],
  ['server-imports-app', importing('server/routes', 'app/core/flags')],
])('%s is reported for %j', (rule, files) => {
  expect(refusedIn(files)).toEqual([rule]);
});

test('any file of a lower folder may be imported, and types from anywhere', () => {
  const files = {
    'platform/badge/index.ts':
      "import type { Fund } from '@/app/giving/funds/fund';\nexport const a = (f: Fund) => f;",
    'app/giving/funds/fund.ts': 'export type Fund = string;\nexport const fund = 1;',
    'app/profile/name.ts': "import '@/app/giving/funds/fund';",
  };
  expect(refusedIn(files)).toEqual([]);
});
