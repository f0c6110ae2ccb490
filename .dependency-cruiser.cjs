// Imports run one way: the folders of app/shell → features → what serves them all → the files of app/shell →
// platform. Types may be imported from anywhere: they leave nothing behind in the running app.

const serving = 'artwork|design|images|services|storage';
const feature = `^app/(?!shell/|(?:${serving})/)([^/]+)/`;
const shellFiles = '^app/shell/[^/]+$';
const shellFolders = '^app/shell/[^/]+/';
const test = '[.](test|fake)[.]tsx?$';

/** From one of the serving folders only the named paths may be reached inside app/. */
const mayOnlyReach = (from, ...paths) => ({
  name: `${from}-reaches-too-far`,
  severity: 'error',
  from: { path: `^app/${from}/`, pathNot: test },
  to: { path: '^(app|catalogue|hmt)/', pathNot: [`^app/${from}/`, shellFiles, ...paths] },
});

module.exports = {
  forbidden: [
    { name: 'ring', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'unresolvable',
      severity: 'error',
      from: {},
      to: { couldNotResolve: true, pathNot: '^(expo|react-native)' },
    },
    {
      name: 'platform-knows-nobody',
      severity: 'error',
      from: { path: '^platform/' },
      to: { path: '^(app|catalogue|hmt|server)/' },
    },
    {
      name: 'the-page-stays-around-the-app',
      severity: 'error',
      from: { pathNot: '^platform/phonePage/' },
      to: { path: '^platform/phonePage/' },
    },
    {
      name: 'shell-files-are-leaves',
      severity: 'error',
      from: { path: shellFiles, pathNot: test },
      to: { path: '^(app|catalogue|hmt)/', pathNot: shellFiles },
    },
    {
      name: 'nobody-imports-the-top',
      severity: 'error',
      from: { pathNot: [shellFolders, '^index[.]ts$', '^(catalogue|bench)/', test] },
      to: { path: shellFolders },
    },
    {
      name: 'inside-of-a-feature-is-its-own',
      severity: 'error',
      from: { path: '^app/([^/]+)/', pathNot: [shellFolders, test] },
      to: { path: `${feature}[^/]+/`, pathNot: '^app/$1/' },
    },
    mayOnlyReach('images'),
    mayOnlyReach('design', '^app/images/'),
    mayOnlyReach('artwork', '^app/(design|images)/'),
    mayOnlyReach('storage', '^app/design/church/'),
    mayOnlyReach('services', '^app/storage/', '^app/design/church/'),
    {
      name: 'only-the-start-loads-the-catalogue',
      severity: 'error',
      from: { path: '^(app|hmt)/', pathNot: '^app/shell/start/' },
      to: { path: '^catalogue/' },
    },
    {
      name: 'hmt-is-a-library',
      severity: 'error',
      from: { path: '^hmt/' },
      to: { path: '^(app|catalogue|server)/' },
    },
    {
      name: 'hmt-has-one-door',
      severity: 'error',
      from: { path: '^app/' },
      to: { path: '^hmt/', pathNot: '^hmt/index[.]ts$' },
    },
    {
      name: 'app-and-server-share-no-running-code',
      severity: 'error',
      from: { path: '^(app|hmt)/', pathNot: test },
      to: { path: '^server/' },
    },
    {
      name: 'server-and-app-share-no-running-code',
      severity: 'error',
      from: { path: '^server/' },
      to: { path: '^(app|hmt|platform)/' },
    },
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
