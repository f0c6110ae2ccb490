// Error type for a mistake in a church's source, with its location.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';

const churches = join(__dirname, '../churches');
const root = join(__dirname, '../..');

/** An entry that can't be built as it is written. */
export class SourceFault extends Error {
  constructor(
    readonly entry: string,
    fault: string,
  ) {
    super(`"${entry}" ${fault}`);
  }
}

const names = (line: string, entry: string) =>
  ["'", '"', '`'].some(quote => line.replaceAll('\\', '').includes(quote + entry + quote));

/** The lines of a church's files that name an entry. */
export function placesInSource(keyword: string, entry: string): string {
  const folder = join(churches, keyword);
  if (!existsSync(folder)) return keyword;
  const places = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(name => name.endsWith('.ts'))
    .flatMap(name => {
      const file = join(folder, name);
      return readFileSync(file, 'utf8')
        .split('\n')
        .flatMap((line, at) => (names(line, entry) ? [`${relative(root, file)}:${at + 1}`] : []));
    });
  return places.length ? places.join(', ') : relative(root, folder);
}
