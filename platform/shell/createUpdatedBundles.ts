// Maps the shell's script bundles onto Expo's updates. The module runs a fetched update from the next start on by
// itself, and recovers from one that crashes. It gets updates from the address that the app was built with.
import type * as Updates from 'expo-updates';
import type { DownloadReport, ShellBridge } from './types';

export type UpdatesModule = Pick<
  typeof Updates,
  'isEmbeddedLaunch' | 'manifest' | 'checkForUpdateAsync' | 'fetchUpdateAsync' | 'reloadAsync'
>;

type Bundles = Pick<
  ShellBridge,
  'currentBundle' | 'currentBundleAsync' | 'installBundleAsync' | 'reloadBundle'
>;

/** The publisher names each bundle in its manifest. */
function nameOf(manifest?: Partial<Updates.Manifest>): string | undefined {
  const extra = manifest && 'extra' in manifest ? (manifest.extra as Record<string, unknown>) : undefined;
  return typeof extra?.bundleName === 'string' ? extra.bundleName : undefined;
}

export function createUpdatedBundles(updates: UpdatesModule, builtInBundle: string): Bundles {
  const currentBundle = (!updates.isEmbeddedLaunch && nameOf(updates.manifest)) || builtInBundle;
  let nextBundle = currentBundle;

  async function install(version: string): Promise<void> {
    const { manifest: announced } = await updates.checkForUpdateAsync();
    if (nameOf(announced) !== version) throw new Error(`The update service has no bundle "${version}"`);
    const { manifest: fetched } = await updates.fetchUpdateAsync();
    // A newer one may have been published since the check. It runs next, whatever was asked for.
    nextBundle = nameOf(fetched) ?? nextBundle;
    if (nextBundle !== version) throw new Error(`The update service sent "${nextBundle}"`);
  }

  return {
    currentBundle,
    currentBundleAsync: async () => nextBundle,
    async installBundleAsync(_url, version) {
      const start = Date.now();
      const report = (): DownloadReport => ({ attributes: {}, metrics: { Duration: Date.now() - start } });
      try {
        if (version !== currentBundle) await install(version);
      } catch (cause) {
        throw Object.assign(new Error(`The bundle "${version}" can't be installed`, { cause }), report());
      }
      return report();
    },
    reloadBundle() {
      updates.reloadAsync().catch(error => console.error('The app could not restart', error));
    },
  };
}
