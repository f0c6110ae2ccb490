// Imports that a build resolves to another module. Rolldown reads the browser's table, and Metro all of them.
const { join } = require('node:path');

const ownFile = path => join(__dirname, '../..', path);

/**
 * `request` matches the text of the import, and `importer` the file that holds it. `to: null` gives an empty module.
 * Metro caches resolutions by folder, so a redirect must suit the importer's neighbors too.
 * @typedef {{ request: RegExp, importer?: RegExp, to: string | null }} Redirect
 */

/** @type {Redirect[]} */
const browserRedirects = [
  // Importing Animated pulls FlatList and SectionList into the bundle.
  { request: /^\.\/components\/Animated(Flat|Section)List$/, to: null },
  // These two `require` all of React Native, which defeats tree shaking.
  { request: /^@shopify\/flash-list$/, to: '@shopify/flash-list/src' },
  {
    request: /^react-native(-web.*)?$/,
    importer: /stack.lib.module.views.InteractionManager/,
    to: ownFile('platform/ui/screens/interactionManager.web.ts'),
  },
  // A list's rows are measured while they fly past.
  {
    request: /^(\.\.\/)+modules\/useElementLayout$/,
    importer: /react-native-web/,
    to: ownFile('platform/ui/elementLayout/index.web.ts'),
  },
  // SQLite must also start over plain http, where it gets no disk.
  { request: /^\.\/wa-sqlite\/AccessHandlePoolVFS$/, to: ownFile('platform/sqlite/engineFiles.web.js') },
  // Closing a content file must free its memory, and opening one must not read it on the main thread.
  { request: /^\.\/wa-sqlite\/sqlite-api$/, to: ownFile('platform/sqlite/engineApi.web.js') },
  { request: /^\.\/SQLiteDevToolsClient$/, to: ownFile('platform/sqlite/engineDevTools.web.js') },
];

/**
 * Metro does no tree shaking, so a phone's bundle would hold all of these packages.
 * @type {Redirect[]}
 */
const phoneRedirects = [
  {
    request: /^graphql$/,
    importer: /node_modules.(@apollo.client|graphql-tag)/,
    to: ownFile('scripts/bundler/graphqlLanguage.js'),
  },
  // The texts of its messages in some fifty languages.
  { request: /^\.\.\/locales\/index\.c?js$/, importer: /node_modules.zod/, to: null },
];

/** Only developers' builds hold the catalogue and the developer tools, on any platform. */
const developerEnvFiles = ['.env', '.env.cat'];

/**
 * @param {string | null} platform
 * @param {string | undefined} envFile
 * @returns {Redirect[]}
 */
const redirectsFor = (platform, envFile = '') => [
  ...(platform === 'web' ? browserRedirects : phoneRedirects),
  ...(developerEnvFiles.includes(envFile)
    ? []
    : [{ request: /\/(catalogue\/ComponentCatalogue|settings\/dev\/entry)$/, to: null }]),
];

/**
 * @param {Redirect[]} redirects
 * @param {string} request
 * @param {string} importer
 */
const findRedirect = (redirects, request, importer) =>
  redirects.find(it => it.request.test(request) && (it.importer?.test(importer) ?? true));

module.exports = { redirectsFor, findRedirect };
