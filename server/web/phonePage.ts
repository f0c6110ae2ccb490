// Builds the page around the app: small, and apart from the app's own bundle.
import { basename, join } from 'node:path';
import { build } from 'esbuild';

export interface PhonePage {
  html(): Promise<string>;
  file(name: string): Promise<{ content: Uint8Array<ArrayBuffer>; type: string } | undefined>;
}

const source = join(__dirname, '../../platform/phonePage/page.tsx');

/** `envFile` names the build that the phone plays until somebody chooses another one. */
export function phonePage({ envFile, live }: { envFile: string; live: boolean }): PhonePage {
  const bundle = async () => {
    const { outputFiles } = await build({
      entryPoints: [source],
      bundle: true,
      write: false,
      outdir: '/',
      minify: !live,
      sourcemap: live && 'inline',
      target: 'es2022',
      jsx: 'automatic',
      loader: { '.svg': 'dataurl', '.woff2': 'dataurl' },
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
  let files: ReturnType<typeof bundle> | undefined;

  return {
    async html() {
      if (live) files = undefined;
      return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
    <title>Nave</title>
    <link rel="stylesheet" href="/phonePage/page.css">
  </head>
  <body>
    <div id="page"></div>
    <script type="module" src="/phonePage/page.js"></script>
  </body>
</html>
`;
    },
    async file(name) {
      files ??= bundle();
      const content = (await files).get(name);
      return content && { content, type: name.endsWith('.css') ? 'text/css' : 'text/javascript' };
    },
  };
}
