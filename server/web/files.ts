// Serves files from disk: the finished web build, pictures and recordings.
import { createReadStream, existsSync, statSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { Readable } from 'node:stream';
import type { Context, HonoRequest } from 'hono';
import { hashedFolder } from '@/scripts/bundler/paths';
import { contentTypeOf } from './contentTypes';
import { acceptsGzip, developmentApp, type WebApp } from './routes';

export const cacheForever = 'public, max-age=31536000, immutable';

/** The first and last byte that a `Range` header asks for. A header of another form asks for the whole file. */
function parseRange(header: string | undefined, size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (first) return { start: Number(first), end: Math.min(last ? Number(last) : size, size - 1) };
  return last ? { start: Math.max(0, size - Number(last)), end: size - 1 } : undefined;
}

/** The file below the folder, or nothing. A path can't climb out of it. Players need ranges to seek. */
export function fileAnswer(
  request: HonoRequest,
  folder: string,
  path: string,
  cacheControl = 'no-cache',
): Response | undefined {
  const file = join(folder, normalize(`/${decodeURIComponent(path)}`));
  if (!existsSync(file) || !statSync(file).isFile()) return undefined;
  const { size } = statSync(file);
  const range = parseRange(request.header('range'), size);
  if (range && range.start > range.end) {
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${size}` } });
  }
  const contentType = contentTypeOf(file);
  const body = request.method === 'HEAD' ? null : Readable.toWeb(createReadStream(file, range));
  return new Response(body as ReadableStream | null, {
    status: range ? 206 : 200,
    headers: {
      'content-type': contentType,
      'content-length': String(range ? range.end - range.start + 1 : size),
      'cache-control': cacheControl,
      'accept-ranges': 'bytes',
      // Pages in sandboxed frames use the app's fonts, and have no origin.
      ...(contentType.startsWith('font/') && { 'access-control-allow-origin': '*' }),
      ...(range && { 'content-range': `bytes ${range.start}-${range.end}/${size}` }),
    },
  });
}

/** Prefers the gzipped copy that the build has left beside a file. */
function builtFile(c: Context, folder: string, path: string): Response | undefined {
  const caching = path.startsWith(`/${hashedFolder}/`) ? cacheForever : undefined;
  const gzipped = acceptsGzip(c) ? fileAnswer(c.req, folder, `${path}.gz`, caching) : undefined;
  gzipped?.headers.set('content-encoding', 'gzip');
  gzipped?.headers.set('content-type', contentTypeOf(path));
  const answer = gzipped ?? fileAnswer(c.req, folder, path, caching);
  answer?.headers.set('vary', 'accept-encoding');
  return answer;
}

/**
 * Serves a finished build. Developers have one of their own: `buildForDevelopers` gives its folder, and may take its
 * time to build it first.
 */
export function builtApp(folder: string, buildForDevelopers?: () => Promise<string>): WebApp['app'] {
  let developersFolder: string | undefined;
  return async c => {
    const { path } = c.req;
    if (path === developmentApp && buildForDevelopers) {
      developersFolder = await buildForDevelopers();
      return builtFile(c, developersFolder, '/index.html') ?? c.notFound();
    }
    return (
      builtFile(c, folder, path === '/app' ? '/index.html' : path) ??
      (developersFolder ? builtFile(c, developersFolder, path) : undefined) ??
      c.notFound()
    );
  };
}
