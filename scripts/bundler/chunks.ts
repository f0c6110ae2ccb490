// Which chunks of the browser's app are loaded together.
import { join } from 'node:path';
import type { OutputAsset, OutputChunk, OutputOptions, Plugin } from 'rolldown';
import { root } from './paths';
import { checkStart, everyStartModules, startModules } from './startGuard';

type Output = readonly (OutputChunk | OutputAsset)[];

/** What is loaded as soon as there is a church. */
const tabsModules = [
  'app/shell/navigators/tabs/TabsScreen.tsx',
  'app/content/mainContainers.ts',
  'app/lifecycle/updates/DownloadBarContainer.tsx',
];

/** What a phone without a church loads lazily. It shouldn't wait for the code of later screens. */
const finderModules = [
  'platform/sqlite/expoEngine.web.ts',
  'app/services/identity/IdentityService.ts',
  'app/storage/userData/MigrationRunner.ts',
  'app/lifecycle/finder/search/ChurchList.tsx',
  'app/lifecycle/onboarding/TenantOnboarding.tsx',
];

/** Screens that are preloaded once the tabs are idle. */
const afterTabsModules = [
  'app/content/events/EventsContainer.tsx',
  'app/content/item/ItemContainer.tsx',
  'app/giving/transactions/TransactionDetailsContainer.tsx',
  'app/media/audio/player/AudioPlayer.tsx',
  'app/media/downloads/DownloadsScreen.tsx',
  'app/media/video/player/VideoPlayerScreen.tsx',
  'app/messages/inbox/MessagesContainer.tsx',
  'app/messages/message/MessageContainer.tsx',
  'app/profile/edit/ProfileEditMainNavigator.tsx',
  'app/profile/screen/ProfileScreen.tsx',
  'app/settings/SettingsNavigator.tsx',
];

/** Preloaded as well, in churches that have church management. */
const churchManagementModules = [
  'hmt/stacks/Checkin.tsx',
  'hmt/stacks/Groups.tsx',
  'hmt/stacks/ModuleServices.tsx',
  'hmt/stacks/PublicNeeds.tsx',
  'hmt/stacks/Serving.tsx',
];

/** The chunks that hold these modules, and all that they import statically. */
function chunksLoadedWith(output: Output, modules: string[]): OutputChunk[] {
  const chunks = output.filter(file => file.type === 'chunk');
  const found = new Set(chunks.filter(chunk => chunk.moduleIds.some(id => modules.includes(id))));
  for (const { imports } of found) {
    for (const chunk of chunks) if (imports.includes(chunk.fileName)) found.add(chunk);
  }
  return [...found];
}

/** What every start loads, with or without a church. */
export const firstChunks = (output: Output, entry: string) =>
  chunksLoadedWith(output, [entry, ...everyStartModules.map(file => join(root, file))]);

/**
 * Left alone, Rolldown splits off whatever the tabs share with another screen, and a returning user waits for many
 * tiny files. This regroups the modules of such a `draft`, which shows what each step needs after tree shaking.
 */
export function regroup(draft: Output): OutputOptions['codeSplitting'] {
  const modulesOf = (files: string[]) => {
    const ids = files.map(file => join(root, file));
    const modules = new Set(chunksLoadedWith(draft, ids).flatMap(chunk => chunk.moduleIds));
    const missing = ids.find(id => !modules.has(id));
    if (missing) throw new Error(`${missing} is not in the bundle. Update the lists in ${__dirname}.`);
    return modules;
  };
  const entry = modulesOf(['index.ts']);
  const database = modulesOf(['platform/sqlite/expoEngine.web.ts']);
  const everyStart = modulesOf(everyStartModules);
  const newPhone = modulesOf(startModules);
  const finder = modulesOf([...startModules, ...finderModules]);
  const tabs = modulesOf(tabsModules);
  const afterTabs = modulesOf(afterTabsModules);
  const churchManagement = modulesOf(churchManagementModules);
  // A module goes into the first group that matches. With any group named, Rolldown scatters the start's modules.
  const groups = [
    // Runs before AppRoot, whose modules read the flags as they load. The database engine starts meanwhile, so it
    // can't wait for anything in AppRoot either.
    { name: 'start', test: (id: string) => entry.has(id) || (database.has(id) && everyStart.has(id)) },
    { name: 'AppRoot', test: (id: string) => everyStart.has(id) },
    { name: 'finderAndTabs', test: (id: string) => tabs.has(id) && newPhone.has(id) },
    { name: 'tabs', test: (id: string) => tabs.has(id) },
    // What the preloaded screens share, which would otherwise take hundreds of requests.
    { name: 'afterTabs', test: (id: string) => afterTabs.has(id) && !finder.has(id), minShareCount: 2 },
    {
      name: 'churchManagement',
      test: (id: string) => churchManagement.has(id) && !finder.has(id),
      minShareCount: 2,
    },
  ];
  return { groups, includeDependenciesRecursively: false };
}

export const guardStart = (projectRoot = root): Plugin => ({
  name: 'start guard',
  generateBundle(_, bundle) {
    checkStart({
      root: projectRoot,
      modules: [...this.getModuleIds()],
      importsOf: id => this.getModuleInfo(id)?.importedIds ?? [],
      loadedWith: entries =>
        chunksLoadedWith(Object.values(bundle), entries).flatMap(chunk => chunk.moduleIds),
    });
  },
});
