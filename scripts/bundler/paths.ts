// Where sources and built files lie, and how built files are named.
import { createHash } from 'node:crypto';
import { join, parse } from 'node:path';

export const root = join(__dirname, '../..');

/** Every file in this folder of a build has a hash in its name, so browsers may cache it for good. */
export const hashedFolder = 'static';

export const hashOf = (content: string | Uint8Array) =>
  createHash('sha256').update(content).digest('hex').slice(0, 12);

export function hashedName(file: string, content: string | Uint8Array): string {
  const { name, ext } = parse(file);
  return `${hashedFolder}/${name}-${hashOf(content)}${ext}`;
}
