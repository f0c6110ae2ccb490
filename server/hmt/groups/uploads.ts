// Pictures for messages. One is announced first, and then sent to an address that works once, without a token.
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { UploadLink } from '@/hmt/core/apiTypes/groupRecords';
import type { Church } from '@/server/hmt/church';
import { keepImage, longestImage } from '@/server/hmt/files';
import { Refusal } from '@/server/hmt/refusal';
import { type Route, route, signedIn, type Viewing } from '@/server/hmt/route';
import { presentFile } from './present';
import { messagesOf } from './state';

const imageType = /^image\/(jpe?g|png|gif|webp)$/i;

/** The viewer's own upload, if it has arrived. */
function findUpload({ church, viewer }: Viewing, fileId: number) {
  const file = messagesOf(church).files.get(fileId);
  return file?.path && file.ownerId === viewer?.id ? file : undefined;
}

export const uploadRoutes: Route[] = [
  route(
    'POST files/link',
    { body: { name: z.string(), type: z.string(), size: z.int().nonnegative() } },
    (call): UploadLink => {
      const { church, origin, body } = call;
      const { id: ownerId } = signedIn(call);
      if (!imageType.test(body.type)) throw new Refusal('INVALID', 'Only pictures are accepted');
      if (body.size > longestImage) throw new Refusal('INVALID', 'The picture is larger than 10 MB');
      const { files, uploads } = messagesOf(church);
      const { id: docId } = files.add({ ownerId, path: null, mimeType: body.type.toLowerCase() });
      const token = randomUUID();
      uploads.set(token, docId);
      return { url: `${origin}/hmt/${church.keyword}/uploads/${token}`, docId };
    },
  ),

  route('GET files/{id}', {}, call => {
    const file = findUpload(call, call.ids.id);
    if (!file) throw new Refusal('NOT_FOUND', 'There is no such file');
    return presentFile(call, file);
  }),
];

export function receiveUpload(church: Church, token: string, bytes: Uint8Array<ArrayBuffer>): void {
  const { files, uploads } = messagesOf(church);
  const docId = uploads.get(token);
  if (!docId) throw new Refusal('NOT_FOUND', 'This address works only once');
  uploads.delete(token);
  files.find(docId).path = keepImage(church, bytes);
}

/** The files that somebody may attach: their uploads, and what the message has already. */
export function checkAttachments(viewing: Viewing, fileIds: number[], attached: number[] = []): void {
  if (fileIds.every(fileId => attached.includes(fileId) || findUpload(viewing, fileId))) return;
  throw new Refusal('INVALID', 'A picture wasn’t uploaded by this person');
}
