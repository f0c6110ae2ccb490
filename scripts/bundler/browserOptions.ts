// The Rolldown options that every bundle for a browser shares: the app, the simulator and the pages of tests.
import type { InputOptions, Plugin } from 'rolldown';
import { assets } from './assets';
import { root } from './paths';
import { rolldownRawImports } from './rawImports';
import { findRedirect, type Redirect, redirectsFor } from './redirects';
import { splitReactNative } from './splitReactNative';

export interface BrowserSettings {
  /** Keeps React's warnings. */
  isDevelopment?: boolean;
  /** Chooses the flags, and whether the catalogue is bundled. */
  envFile?: string;
  /** Pictures, fonts and wasm become data URLs, for a bundle that is served without other files. */
  shouldInlineAssets?: boolean;
}

/** Expo's hot reloading, chunk loading and server components need Metro's runtime and server. */
const metroRuntime: Redirect = {
  request: /^(\.\.?\/async-require(\/setup)?|expo\/virtual\/rsc)$/,
  importer: /node_modules.expo.build/,
  to: null,
};

const redirect = (redirects: Redirect[]): Plugin => ({
  name: 'redirects',
  resolveId: {
    filter: { id: redirects.map(it => it.request) },
    handler(request, importer = '') {
      const found = findRedirect(redirects, request, importer);
      if (!found) return null;
      return found.to === null ? `\0empty:${request}` : this.resolve(found.to, importer);
    },
  },
  load: { filter: { id: /^\0empty:/ }, handler: () => 'module.exports = {};' },
});

export const publicEnvironment = () =>
  Object.fromEntries(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

function constants({ isDevelopment = false, envFile }: BrowserSettings): Record<string, string> {
  const environment = {
    ...publicEnvironment(),
    ...(envFile && { EXPO_PUBLIC_ENV_FILE: envFile }),
    NODE_ENV: isDevelopment ? 'development' : 'production',
    EXPO_OS: 'web',
  };
  return {
    // Any variable that isn't set reads as undefined.
    'process.env': '{}',
    ...Object.fromEntries(
      Object.entries(environment).map(([name, value]) => [`process.env.${name}`, JSON.stringify(value)]),
    ),
    __DEV__: String(isDevelopment),
    global: 'globalThis',
  };
}

export function browserOptions(
  input: string,
  settings: BrowserSettings,
  plugins: Plugin[] = [],
): InputOptions {
  const envFile = settings.envFile ?? process.env.EXPO_PUBLIC_ENV_FILE;
  return {
    input,
    cwd: root,
    platform: 'browser',
    // Packages that ship TypeScript name configurations that aren't installed.
    tsconfig: false,
    resolve: {
      extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
      alias: { '@': root, 'react-native': 'react-native-web' },
    },
    // React Native packages ship JSX in .js files.
    moduleTypes: { '.js': 'jsx' },
    // They also re-export types as if they were values. In our own code, the type check finds a missing export.
    shimMissingExports: true,
    transform: { target: 'es2022', jsx: { runtime: 'automatic' }, define: constants(settings) },
    plugins: [
      redirect([...redirectsFor('web', envFile), metroRuntime]),
      splitReactNative(),
      assets(settings.shouldInlineAssets ?? false),
      rolldownRawImports,
      ...plugins,
    ],
    checks: { pluginTimings: false },
    onLog(level, log, report) {
      // By default Rolldown only warns, and leaves the import for the browser to fail on.
      if (log.code === 'UNRESOLVED_IMPORT') report('error', log);
      else if (!(log.id ?? log.exporter)?.includes('node_modules')) report(level, log);
    },
  };
}
