// Finds the pictures and fonts that Metro has put beside a bundle.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

interface Asset {
  httpServerLocation: string;
  name: string;
  type: string;
  fileHashes: string[];
}

export interface Assets {
  /** The address of the file for what the app calls `app_images_logo` or `file:///Nave.app/assets/app/images/logo@3x.png`. */
  find(address: string): string | undefined;
  /** The app calls its fonts by their files' names. */
  fonts: { name: string; address: string }[];
}

/** The same for Android's names and an iPhone's paths: `AndroidPathUtils.js` in `@react-native/asset-utils`. */
const toKey = (path: string) =>
  path
    .toLowerCase()
    .replaceAll('/', '_')
    .replace(/[^a-z0-9_]/g, '')
    .replace(/^_?assets_/, '');

export function readAssets(bundle: string): Assets {
  const root = join(bundle, '../../../../..');
  const addressOf = ({ fileHashes }: Asset) => pathToFileURL(join(root, 'assets', fileHashes.at(-1)!)).href;
  const code = readFileSync(bundle, 'utf8');
  const assets = [...code.matchAll(/registerAsset\((\{.*?\})\)/gs)].map(
    ([, description]): Asset => JSON.parse(description!),
  );
  const files = new Map(
    assets.map(asset => [toKey(`${asset.httpServerLocation}/${asset.name}`), addressOf(asset)]),
  );
  return {
    find: address =>
      files.get(toKey(address.replace(/^file:.*?\.app\//, '').replace(/(@[\d.]+x)?\.\w+$/, ''))),
    fonts: assets
      .filter(({ type }) => type === 'ttf')
      .map(asset => ({ name: asset.name, address: addressOf(asset) })),
  };
}
