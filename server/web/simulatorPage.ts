// Builds the simulator and catalogue pages, as small bundles separate from the app's.
import { readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { build } from 'esbuild';
import { expo } from '@/app.json';

/** "page" has a phone with the app, "catalogue" shows its components. */
type PageName = keyof typeof sources;

export interface SimulatorPage {
  html(page: PageName): Promise<string>;
  file(name: string): Promise<{ content: Uint8Array<ArrayBuffer>; type: string } | undefined>;
}

const root = join(__dirname, '../..');
const sources = { page: 'simulator/page.tsx', catalogue: 'catalogue/page/page.tsx' };

/** `envFile` names the build that the phone plays until somebody chooses another one. */
export function simulatorPage({ envFile, live }: { envFile: string; live: boolean }): SimulatorPage {
  const bundle = async (name: PageName) => {
    const { outputFiles } = await build({
      entryPoints: { [name]: join(root, sources[name]) },
      bundle: true,
      write: false,
      outdir: '/',
      external: ['/simulator/*'],
      minify: !live,
      sourcemap: live && 'inline',
      target: 'es2022',
      jsx: 'automatic',
      loader: { '.svg': 'dataurl', '.woff2': 'dataurl' },
      alias: { 'react-native': 'react-native-web' },
      // The page uses the browser's halves of the platform, as the app's bundle does.
      resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
      define: {
        'process.env.NODE_ENV': live ? '"development"' : '"production"',
        'process.env.EXPO_PUBLIC_ENV_FILE': JSON.stringify(envFile),
      },
      logLevel: 'silent',
    });
    return new Map(outputFiles.map(file => [basename(file.path), file.contents as Uint8Array<ArrayBuffer>]));
  };
  const bundles = new Map<PageName, ReturnType<typeof bundle>>();

  return {
    async html(page) {
      if (live) bundles.delete(page);
      return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
    <title>${expo.name}</title>
    <link rel="icon" href="/simulator/icon.png">
    <link rel="stylesheet" href="/simulator/${page}.css">
  </head>
  <body>
    <div id="page"></div>
    <script type="module" src="/simulator/${page}.js"></script>
  </body>
</html>
`;
    },
    async file(name) {
      if (name === 'icon.png') return { content: await readFile(join(root, expo.icon)), type: 'image/png' };
      const page = name.startsWith('catalogue.') ? 'catalogue' : 'page';
      const files = bundles.get(page) ?? bundle(page);
      bundles.set(page, files);
      const content = (await files).get(name);
      return content && { content, type: name.endsWith('.css') ? 'text/css' : 'text/javascript' };
    },
  };
}
