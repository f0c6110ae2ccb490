// Makes files importable, as Metro does: a picture gives `{ uri, width, height }`, any other file its address.
import { existsSync, readFileSync } from 'node:fs';
import { extname } from 'node:path';
import type { Plugin } from 'rolldown';
import { contentTypeOf } from '@/server/web/contentTypes';
import { hashedName } from './paths';

const densities = [1, 2, 3];

const atDensity = (file: string, density: number) =>
  density === 1 ? file : file.replace(/\.png$/, `@${density}x.png`);

/** The module picks the lowest density that is sharp on the screen. Its size is that of the plain file. */
function pictureModule(file: string, addressOf: (file: string) => string): string {
  const header = readFileSync(file);
  const uri = densities
    .filter(density => existsSync(atDensity(file, density)))
    .map((density, index, found) => {
      const address = addressOf(atDensity(file, density));
      return index === found.length - 1 ? address : `devicePixelRatio <= ${density} ? ${address}`;
    })
    .join(' : ');
  return `{ uri: ${uri}, width: ${header.readUInt32BE(16)}, height: ${header.readUInt32BE(20)} }`;
}

export const assets = (shouldInline: boolean): Plugin => ({
  name: 'assets',
  load: {
    filter: { id: /\.(png|svg|ttf|wasm|woff2)$/ },
    handler(id) {
      const addressOf = (file: string) => {
        const source = readFileSync(file);
        if (shouldInline) return `"data:${contentTypeOf(file)};base64,${source.toString('base64')}"`;
        const fileName = hashedName(file, source);
        this.emitFile({ type: 'asset', fileName, source });
        return JSON.stringify(`/${fileName}`);
      };
      const value = extname(id) === '.png' ? pictureModule(id, addressOf) : addressOf(id);
      return { code: `module.exports = ${value};`, moduleType: 'js' };
    },
  },
});
