// Import rules, checked by `npm test`. Type-only imports are exempt: they leave nothing in the running app.

/** A folder may import only from the folders after it. `hmt/index.ts` counts as one, and so does each group. */
const order = [
  'app/shell',
  'app/settings',
  'app/lifecycle/(feature[.]ts|start|finder|onboarding|campus)',
  'app/lifecycle/switching',
  'app/lifecycle/updates',
  'app/lifecycle/church',
  'app/profile',
  'app/messages',
  'app/content',
  'app/giving',
  'app/media',
  'app/legal',
  'app/lists',
  'app/navigation',
  'app/tenant',
  'app/services',
  'app/storage',
  'app/artwork',
  'app/design',
  'app/images',
  'app/core',
  'hmt/index[.]ts',
  'hmt/stacks',
  'hmt/serving',
  'hmt/events',
  'hmt/groups',
  'hmt/kit',
  'hmt/core',
  'platform',
  'lib',
];

const inside = (...folders) => `^(${folders.join('|')})(/|$)`;

/** Tests and their fakes may assemble the whole app. */
const test = '[.](test|fake)[.]tsx?$';

const forbid = (name, from, to) => ({ name, severity: 'error', from, to });

module.exports = {
  forbidden: [
    forbid('import-cycle', {}, { circular: true }),
    forbid('unresolvable', {}, { couldNotResolve: true, pathNot: '^(expo|react-native)' }),
    ...order
      .slice(1)
      .map((folder, index) =>
        forbid(
          'upward-import',
          { path: inside(folder), pathNot: test },
          { path: inside(...order.slice(0, index + 1)) },
        ),
      ),
    forbid('folder-missing-from-order', {}, { path: '^(app|hmt)/', pathNot: inside(...order) }),
    forbid('hmt-only-through-index', { path: '^app/' }, { path: '^hmt/', pathNot: '^hmt/index[.]ts$' }),
    forbid('simulator-stays-outside', { pathNot: '^simulator/' }, { path: '^simulator/' }),
    forbid('phones-stay-outside', { pathNot: '^(phones|bench)/' }, { path: '^phones/' }),
    forbid('phones-import-app', { path: '^phones/' }, { path: inside(...order) }),
    forbid(
      'only-start-up-loads-catalogue',
      { path: inside(...order), pathNot: '^app/shell/start/' },
      { path: '^catalogue/' },
    ),
    forbid(
      'developer-tools-only-through-entry',
      { pathNot: ['^(app/settings/dev|catalogue)/', test] },
      { path: '^app/settings/dev/', pathNot: '/entry[.]ts$' },
    ),
    forbid(
      'only-start-up-loads-developer-tools',
      { pathNot: ['^app/shell/start/loadRoot[.]ts$', test] },
      { path: '^app/settings/dev/entry[.]ts$' },
    ),
    forbid(
      'scanner-is-for-developers',
      { pathNot: ['^(app/settings/dev|platform/ui/scanner)/', test] },
      { path: '^platform/ui/scanner/' },
    ),
    forbid('app-imports-server', { path: inside(...order), pathNot: test }, { path: '^server/' }),
    forbid('server-imports-app', { path: '^server/' }, { path: inside(...order) }),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^(build|dist|node_modules|public)/' },
    // Without this, imports of types alone don't count.
    tsPreCompilationDeps: false,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      extensions: [
        '.ts',
        '.tsx',
        '.web.ts',
        '.web.tsx',
        '.fake.ts',
        '.fake.tsx',
        '.js',
        '.mjs',
        '.cjs',
        '.json',
      ],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default'],
    },
  },
};
