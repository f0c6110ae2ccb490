// Gives each module its own "react-native", with only the exports that it names. Through the package's one index
// file, whatever any lazy screen uses (FlatList, Modal, PanResponder) would join the start-up bundle.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Plugin } from 'rolldown';
import { root } from './paths';

const index = join(root, 'node_modules/react-native-web/dist/index.js');
const prefix = '\0react-native:';

export function splitReactNative(): Plugin {
  const exported = readFileSync(index, 'utf8').matchAll(/^export \{ default as (\w+) \} from '(.+)';$/gm);
  const files = new Map(
    [...exported].map(([, name, path]) => [name!, join(dirname(index), path!, 'index.js')]),
  );
  return {
    name: 'split React Native',
    resolveId: {
      filter: { id: /^react-native$/ },
      handler(_, importer, { kind }) {
        if (!importer || kind !== 'import-statement') return null;
        const words = new Set(readFileSync(importer, 'utf8').match(/\w+/g));
        const names = [...files.keys()].filter(name => words.has(name));
        return { id: prefix + names.join(), moduleSideEffects: false };
      },
    },
    load: {
      filter: { id: new RegExp(`^${prefix}`) },
      handler(id) {
        const names = id.slice(prefix.length).split(',').filter(Boolean);
        const lines = names.map(
          name => `export { default as ${name} } from ${JSON.stringify(files.get(name))};`,
        );
        return [...lines, 'export {};'].join('\n');
      },
    },
  };
}
