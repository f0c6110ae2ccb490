import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

const root = join(__dirname, '..');
let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'directions-'));
  writeFileSync(join(folder, 'tsconfig.json'), '{}');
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

test.each([
  ['a ring', 'ring', { 'app/giving/a.ts': "import './b';", 'app/giving/b.ts': "import './a';" }],
  [
    'platform that knows the app',
    'platform-knows-nobody',
    {
      'platform/badge/index.ts': "import '../../app/giving/fund';",
      'app/giving/fund.ts': 'export const fund = 1;',
    },
  ],
  [
    'another feature’s own folder',
    'inside-of-a-feature-is-its-own',
    {
      'app/giving/fund.ts': "import '../profile/forms/name';",
      'app/profile/forms/name.ts': 'export const name = 1;',
    },
  ],
  [
    'the top of the shell',
    'nobody-imports-the-top',
    {
      'app/giving/fund.ts': "import '../shell/start/store';",
      'app/shell/start/store.ts': 'export const store = 1;',
    },
  ],
  [
    'design that knows a feature',
    'design-reaches-too-far',
    {
      'app/design/button.ts': "import '../giving/fund';",
      'app/giving/fund.ts': 'export const fund = 1;',
    },
  ],
])('%s is refused', (_, rule, files) => {
  expect(refusedIn(files as Record<string, string>)).toContain(rule);
});

test('types may come from anywhere, and a feature may use what lies open in another', () => {
  const files = {
    'platform/badge/index.ts':
      "import type { Fund } from '../../app/giving/fund';\nexport const a = (f: Fund) => f;",
    'app/giving/fund.ts':
      "import { name } from '../profile/name';\nexport type Fund = string;\nexport const f = name;",
    'app/profile/name.ts': 'export const name = 1;',
  };
  expect(refusedIn(files)).toEqual([]);
});
