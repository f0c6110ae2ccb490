// Fails a build when heavy code is loaded at start-up. Rolldown checks the browser's chunks with it, Metro the phones'.
const { relative } = require('node:path');

/** What every start loads. */
const everyStartModules = ['index.ts', 'app/shell/start/AppRoot.tsx'];

/** What a new phone loads before its splash. A lazy import that it always makes belongs here. */
const startModules = [...everyStartModules, 'app/lifecycle/finder/Onboarding.tsx'];

/** Packages that must be lazy-loaded. */
const heavyPackages = [
  'luxon',
  '@shopify/flash-list',
  'htmlparser2',
  // Maps
  'leaflet',
  'react-native-maps',
  // GraphQL
  '@apollo/client',
  'graphql',
  // Forms
  'zod',
  'react-hook-form',
  'libphonenumber-js',
  'jsbarcode',
  // Video and PDF
  'hls.js',
  'pdfjs-dist',
  'react-native-pdf',
  // Photos
  'expo-image-manipulator',
  'expo-image-picker',
  'expo-media-library',
  // Web views
  'jquery',
  'react-native-webview',
];

/** Our own folders that must be lazy-loaded. */
const heavyFolders = [
  'app/content/events/',
  'app/content/actions/handlers/',
  'app/content/item/ItemContainer.tsx',
  'app/content/item/pages/',
  'app/media/audio/miniPlayer/',
  'app/media/audio/player/',
  'app/media/cast/GoogleCastPlaceholderImage.ts',
  'app/media/video/container/',
  'app/media/video/modal/',
  'app/media/video/player/',
  'app/messages/inbox/MessageList.tsx',
  'app/messages/inbox/MessageRows.tsx',
  'app/messages/message/MessageContainer.tsx',
  'app/messages/polls/PollMessage.tsx',
  'app/profile/api/ProfileApi.ts',
  'app/profile/verifyEmail/SlidingVerifyEmailBanner.tsx',
  'app/profile/verifyEmail/VerifyEmailPopup.tsx',
  'app/profile/edit/',
  'app/profile/forms/',
  'app/profile/prompt/',
  'app/profile/signIn/',
  'app/profile/screen/',
  'hmt/',
  'lib/forms/',
  'platform/ui/cropper/',
  'platform/ui/pdf/',
  'platform/ui/video/',
  'platform/ui/webView/',
  'platform/ui/youTube/',
];

/**
 * The exceptions: the church-management module's lazy stacks, its provider's contexts and theme, and the removal of
 * documents, which a start without a user makes sure of.
 */
const allowed = ['hmt/index.ts', 'hmt/core/host/', 'platform/ui/pdf/uncached'];

/** @param {string} file */
const heavyPartOf = file =>
  heavyPackages.find(name => file.includes(`node_modules/${name}/`)) ??
  heavyFolders.find(folder => file.startsWith(folder) && !allowed.some(path => file.startsWith(path)));

/**
 * Maps every module that the entries import statically to its importer on the shortest chain.
 * @param {string[]} entries
 * @param {(id: string) => readonly string[]} importsOf
 */
function findImporters(entries, importsOf) {
  /** @type {Map<string, string | undefined>} */
  const importers = new Map(entries.map(id => [id, undefined]));
  for (const id of importers.keys()) {
    for (const imported of importsOf(id)) if (!importers.has(imported)) importers.set(imported, id);
  }
  return importers;
}

/**
 * Throws, with a chain of imports for each heavy part. Modules are named by their absolute paths.
 * @param {object} graph
 * @param {string} graph.root The project's folder.
 * @param {string[]} graph.modules All modules of the app.
 * @param {(id: string) => readonly string[]} graph.importsOf A module's static imports.
 * @param {(entries: string[]) => string[]} [graph.loadedWith] What loads with these modules, if chunks decide that.
 */
function checkStart({ root, modules, importsOf, loadedWith }) {
  /** @param {string} id */
  const nameOf = id => relative(root, id).replaceAll('\\', '/');
  const ids = new Map(modules.map(id => [nameOf(id), id]));
  const entries = startModules.map(name => {
    const id = ids.get(name);
    if (!id) throw new Error(`${name} is not in the bundle. Update startModules in ${__filename}.`);
    return id;
  });
  const importers = findImporters(entries, importsOf);
  const loaded = new Set(loadedWith?.(entries) ?? importers.keys());

  /** @type {(id: string | undefined) => string[]} */
  const chainTo = id => (id ? [...chainTo(importers.get(id)), nameOf(id)] : []);
  const chains = new Map();
  // The nearest modules come first, so that each part is reported with its shortest chain.
  for (const id of [...importers.keys(), ...loaded].filter(it => loaded.has(it))) {
    const part = heavyPartOf(nameOf(id));
    if (!part || chains.has(part)) continue;
    chains.set(part, importers.has(id) ? chainTo(id) : [`${nameOf(id)} shares a chunk with the start`]);
  }
  const reports = [...chains].map(
    ([part, chain]) => `${part} must be lazy-loaded, but loads at start-up:\n  ${chain.join('\n  → ')}`,
  );
  if (reports.length) throw new Error(reports.join('\n\n'));
}

/**
 * A phone has one bundle, so what counts there is what the start imports statically.
 * @param {string} root
 * @param {import('metro').ReadOnlyGraph['dependencies']} modules
 */
const checkMetroStart = (root, modules) =>
  checkStart({
    root,
    modules: [...modules.keys()],
    importsOf: id =>
      [...(modules.get(id)?.dependencies.values() ?? [])].flatMap(dependency =>
        'absolutePath' in dependency && !dependency.data.data.asyncType ? [dependency.absolutePath] : [],
      ),
  });

module.exports = { everyStartModules, startModules, checkStart, checkMetroStart };
