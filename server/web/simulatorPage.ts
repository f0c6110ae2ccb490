// Builds the simulator and catalogue pages, as small bundles separate from the app's.
import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { expo } from '@/app.json';
import { bundlePart } from '@/scripts/bundlePart';
import { root } from '@/scripts/bundler/paths';
import { contentTypeOf } from './contentTypes';

/** "page" has a phone with the app, "catalogue" shows its components. */
type PageName = keyof typeof sources;

interface PageFile {
  type: string;
  content: Uint8Array<ArrayBuffer>;
  gzipped?: Uint8Array<ArrayBuffer>;
}

export interface SimulatorPage {
  html(page: PageName): Promise<string>;
  file(name: string): Promise<PageFile | undefined>;
}

const sources = { page: 'simulator/page.tsx', catalogue: 'catalogue/page/page.tsx' };

/** The app's own icon, and those that churches bring. */
const launcherIcons = join(root, dirname(expo.icon));

const textFile = (name: string, text: string): [string, PageFile] => [
  name,
  { type: contentTypeOf(name), content: Buffer.from(text), gzipped: gzipSync(text) },
];

/** `envFile` names the build that the phone simulates until somebody chooses another one. */
export function simulatorPage({ envFile, live }: { envFile: string; live: boolean }): SimulatorPage {
  const bundle = async (name: PageName) => {
    const settings = { envFile, isDevelopment: live, shouldMinify: !live };
    const { script, style } = await bundlePart(sources[name], undefined, settings);
    return new Map([textFile(`${name}.js`, script), textFile(`${name}.css`, style)]);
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
      if (readdirSync(launcherIcons).includes(name)) {
        return { content: await readFile(join(launcherIcons, name)), type: contentTypeOf(name) };
      }
      const page = name.startsWith('catalogue.') ? 'catalogue' : 'page';
      const files = bundles.get(page) ?? bundle(page);
      bundles.set(page, files);
      return (await files).get(name);
    },
  };
}
