// Builds the pages around the app: small, and apart from the app's own bundle.
import { basename, join } from 'node:path';
import { build } from 'esbuild';

/** "page" has a phone with the app, "catalogue" shows its components. */
type PageName = keyof typeof sources;

export interface PhonePage {
  html(page: PageName): Promise<string>;
  file(name: string): Promise<{ content: Uint8Array<ArrayBuffer>; type: string } | undefined>;
}

const sources = { page: 'platform/phonePage/page.tsx', catalogue: 'catalogue/page/page.tsx' };

/** `envFile` names the build that the phone plays until somebody chooses another one. */
export function phonePage({ envFile, live }: { envFile: string; live: boolean }): PhonePage {
  const bundle = async (name: PageName) => {
    const { outputFiles } = await build({
      entryPoints: { [name]: join(__dirname, '../..', sources[name]) },
      bundle: true,
      write: false,
      outdir: '/',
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
    <title>Nave</title>
    <link rel="stylesheet" href="/phonePage/${page}.css">
  </head>
  <body>
    <div id="page"></div>
    <script type="module" src="/phonePage/${page}.js"></script>
  </body>
</html>
`;
    },
    async file(name) {
      const page = name.startsWith('catalogue.') ? 'catalogue' : 'page';
      const files = bundles.get(page) ?? bundle(page);
      bundles.set(page, files);
      const content = (await files).get(name);
      return content && { content, type: name.endsWith('.css') ? 'text/css' : 'text/javascript' };
    },
  };
}
