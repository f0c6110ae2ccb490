// Finds rules about native code that has changed since somebody read it.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { behaviours } from './behaviours';

const root = join(__dirname, '../..');

const readNative = (file: string): Buffer | undefined => {
  const path = join(root, 'node_modules', file);
  return existsSync(path) ? readFileSync(path) : undefined;
};

/** The files in `phones` that simulate what is in a native file: they name it. */
export function findSimulations(file: string): string[] {
  return ['device', 'device/media', 'views']
    .map(name => join(root, 'phones', name))
    .flatMap(folder =>
      readdirSync(folder)
        .filter(name => name.endsWith('.ts'))
        .map(name => join(folder, name)),
    )
    .filter(path => readFileSync(path, 'utf8').includes(`${basename(file)}\``))
    .map(path => relative(root, path));
}

/** What somebody has to read again. */
export function checkBehaviours(read = readNative): string[] {
  return behaviours.flatMap(({ rule, files }) =>
    Object.entries(files).flatMap(([file, known]) => {
      const content = read(file);
      const hash = content && createHash('sha256').update(content).digest('hex').slice(0, known.length);
      if (hash === known) return [];
      const simulations = findSimulations(file).join(' and ');
      return `node_modules/${file} ${hash ? 'has changed' : "isn't there any more"}. Read whether this still holds: "${rule}" If not, change ${simulations}. Then renew the file's hash in phones/behaviours/behaviours.ts${hash ? `: ${hash}` : ''}`;
    }),
  );
}
