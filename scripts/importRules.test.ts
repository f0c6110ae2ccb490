import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

const root = join(__dirname, '..');

/** What is reported for each import, such as "app/profile/name → app/core/flags". */
function cruise(files: Record<string, string>): Record<string, string[]> {
  const folder = mkdtempSync(join(tmpdir(), 'import-rules-'));
  try {
    const paths = { compilerOptions: { paths: { '@/*': ['./*'] } } };
    for (const [name, text] of Object.entries({ ...files, 'tsconfig.json': JSON.stringify(paths) })) {
      mkdirSync(dirname(join(folder, name)), { recursive: true });
      writeFileSync(join(folder, name), text);
    }
    const cruiser = join(root, 'node_modules/dependency-cruiser/bin/dependency-cruise.mjs');
    const rules = join(root, '.dependency-cruiser.cjs');
    const { stdout } = spawnSync(
      process.execPath,
      [cruiser, '.', '--config', rules, '--output-type', 'json'],
      { cwd: folder, encoding: 'utf8' },
    );
    const reported: Record<string, string[]> = {};
    for (const { from, to, rule } of JSON.parse(stdout).summary.violations) {
      const edge = `${from} → ${to}`.replaceAll('.ts', '');
      reported[edge] = [...(reported[edge] ?? []), rule.name];
    }
    return reported;
  } finally {
    rmSync(folder, { recursive: true });
  }
}

const refused = {
  'app/giving/a → app/giving/b': 'import-cycle',
  'app/giving/fund → app/profile/name': 'upward-import',
  'app/design/button → app/shell/start/store': 'upward-import',
  'platform/badge/index → app/core/flags': 'upward-import',
  'hmt/core/api → app/core/flags': 'upward-import',
  'hmt/core/api → hmt/kit/button': 'upward-import',
  'hmt/stacks/groups → hmt/index': 'upward-import',
  'app/shell/module → hmt/core/api': 'hmt-only-through-index',
  'app/shell/root → app/unlisted/screen': 'folder-missing-from-order',
  'app/shell/start/store → app/settings/dev/menu': 'developer-tools-only-through-entry',
  'app/shell/start/store → app/settings/dev/entry': 'only-start-up-loads-developer-tools',
  'app/profile/codes → platform/ui/scanner/index': 'scanner-is-for-developers',
  'server/routes → app/core/flags': 'server-imports-app',
};

describe('imports that break a rule', () => {
  let reported: Record<string, string[]>;

  // All in one run, since each takes seconds to start.
  beforeAll(() => {
    const files: Record<string, string> = { 'app/giving/b.ts': "import './a';\n" };
    for (const edge of Object.keys(refused)) {
      const [from, to] = edge.split(' → ');
      files[`${from}.ts`] = `${files[`${from}.ts`] ?? ''}import '@/${to}';\n`;
      files[`${to}.ts`] ??= '';
    }
    for (const name of Object.keys(files)) files[name] += 'export const value = 1;\n';
    reported = cruise(files);
  });

  test.each(Object.entries(refused))('%s: %s', (edge, rule) => {
    expect(reported[edge]).toEqual([rule]);
  });

  test('no other import is reported', () => {
    expect(Object.keys(reported).sort()).toEqual(Object.keys(refused).sort());
  });
});

test('any file of a lower folder may be imported, and types from anywhere', () => {
  const files = {
    'platform/badge/index.ts':
      "import type { Fund } from '@/app/giving/funds/fund';\nexport const a = (f: Fund) => f;",
    'app/giving/funds/fund.ts': 'export type Fund = string;\nexport const fund = 1;',
    'app/profile/name.ts': "import '@/app/giving/funds/fund';",
  };
  expect(cruise(files)).toEqual({});
});
