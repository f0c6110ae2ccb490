// The object storage for profile pictures: takes uploads at signed URLs, and serves the processed pictures.
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { IdentityRecord } from '@/app/services/identity/mappers';
import type { World } from '@/server/world';
import type { Identity, IdentityState, PictureKind } from './state';
import { sign } from './tokens';

const urlLife = 5 * 60_000;
const processingTime = 2000;

const signUpload = ({ secret }: IdentityState, path: string, expires: string) =>
  sign(`PUT ${path} ${expires}`, secret);

export function createUploadPath(state: IdentityState, { key }: Identity, kind: PictureKind): string {
  const path = `/storage/${key}/${kind}/source.jpg`;
  const expires = String(Date.now() + urlLife);
  return `${path}?expires=${expires}&signature=${signUpload(state, path, expires)}`;
}

/** Runs before each request to the identity service, so that no timer outlives the server. */
export function processUploads({ identities }: IdentityState): void {
  for (const { key, record, uploads } of identities.values()) {
    for (const { id, kind, processedAt } of uploads.filter(upload => upload.processedAt <= Date.now())) {
      const url = `/storage/${key}/${kind}/${id}.jpg`;
      const last_processed_on = new Date(processedAt).toISOString();
      record.images = { ...record.images, [kind]: { url, last_processed_on, last_process_succeeded: true } };
    }
  }
}

/** Records hold the pictures' paths, since the server can be reached under several names. */
export function withPictureUrls(record: IdentityRecord, requestUrl: string): IdentityRecord {
  const images = Object.entries(record.images ?? {}).map(([kind, image]) => [
    kind,
    { ...image, url: image?.url && new URL(image.url, requestUrl).href },
  ]);
  return { ...record, images: Object.fromEntries(images) };
}

function refuse(code: string, message: string): Response {
  const fields = `<Code>${code}</Code><Message>${message}</Message><RequestId>${randomUUID()}</RequestId><HostId>demo</HostId>`;
  return new Response(`<?xml version="1.0" encoding="UTF-8"?>\n<Error>${fields}</Error>`, {
    status: 403,
    headers: { 'Content-Type': 'application/xml' },
  });
}

const isJpeg = (bytes: Uint8Array) => bytes[0] === 0xff && bytes[1] === 0xd8 && bytes[2] === 0xff;

export function storageRoutes(world: () => World) {
  const routes = new Hono();

  routes.put('/storage/:key/:kind/:file', async c => {
    const { identity } = world();
    const { expires = '', signature } = c.req.query();
    const bytes = new Uint8Array(await c.req.arrayBuffer());
    const owner = identity.identities.get(c.req.param('key'));
    if (!owner || signature !== signUpload(identity, c.req.path, expires)) {
      return refuse('SignatureDoesNotMatch', 'The signature does not match the request');
    }
    if (Number(expires) < Date.now()) return refuse('AccessDenied', 'The request has expired');
    if (c.req.header('authorization')) return refuse('AccessDenied', 'A signed request takes no bearer');
    if (c.req.header('content-type') !== 'image/jpeg' || !isJpeg(bytes)) {
      return refuse('AccessDenied', 'Only JPEG files are accepted');
    }
    const kind = c.req.param('kind') as PictureKind;
    owner.uploads.push({ id: randomUUID(), kind, bytes, processedAt: Date.now() + processingTime });
    return c.body(null, 200);
  });

  routes.get('/storage/:key/:kind/:file', c => {
    const uploads = world().identity.identities.get(c.req.param('key'))?.uploads;
    const upload = uploads?.find(({ id }) => `${id}.jpg` === c.req.param('file'));
    if (!upload) return c.notFound();
    return c.body(upload.bytes, 200, {
      'Content-Type': 'image/jpeg',
      'Cache-Control': 'private, max-age=31536000, immutable',
    });
  });

  return routes;
}
