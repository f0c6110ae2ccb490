// Uploaded pictures. They stay in memory, and are never served as anything that could run a script.
import { randomUUID } from 'node:crypto';
import type { Church } from './church';
import { Refusal } from './refusal';

export interface StoredFile {
  type: string;
  bytes: Uint8Array<ArrayBuffer>;
}

/** In bytes. */
export const longestImage = 10 * 1024 * 1024;

/** By how such files begin, since what the caller calls them proves nothing. */
const imageTypes: [type: string, beginning: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
];

/** Returns the picture's path on this server. */
export function keepImage(church: Church, bytes: Uint8Array<ArrayBuffer>): string {
  const beginning = Buffer.from(bytes.subarray(0, 12)).toString('latin1');
  const type = imageTypes.find(([, form]) => form.test(beginning))?.[0];
  if (!type) throw new Refusal('INVALID', 'Only pictures are accepted');
  if (bytes.length > longestImage) throw new Refusal('INVALID', 'The picture is larger than 10 MB');
  const name = randomUUID();
  church.files.set(name, { type, bytes });
  return `/hmt/${church.keyword}/files/${name}`;
}

export function fileReply(church: Church, name: string): Response {
  const file = church.files.get(name);
  if (!file) throw new Refusal('NOT_FOUND', 'There is no such file');
  return new Response(file.bytes, {
    headers: {
      'content-type': file.type,
      'x-content-type-options': 'nosniff',
      'cache-control': 'private, max-age=31536000, immutable',
    },
  });
}
