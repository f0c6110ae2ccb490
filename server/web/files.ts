// Serves files from disk: the finished web build and the churches' pictures.
import { createReadStream, existsSync, statSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { Readable } from 'node:stream';
import type { Context } from 'hono';
import { hashedFolder } from '@/scripts/bundler/paths';
import { contentTypeOf } from './contentTypes';
import { acceptsGzip, catalogueFrame, type WebApp } from './routes';

/** The file below the folder, or nothing. A path can't climb out of it. */
export function fileAnswer(folder: string, path: string, keep = false): Response | undefined {
  const file = join(folder, normalize(`/${decodeURIComponent(path)}`));
  if (!existsSync(file) || !statSync(file).isFile()) return undefined;
  return new Response(Readable.toWeb(createReadStream(file)) as ReadableStream, {
    headers: {
      'content-type': contentTypeOf(file),
      'content-length': String(statSync(file).size),
      'cache-control': keep ? 'public, max-age=31536000, immutable' : 'no-cache',
    },
  });
}

/** Prefers the gzipped copy that the build has left beside a file. */
function builtFile(c: Context, folder: string, path: string): Response | undefined {
  const keep = path.startsWith(`/${hashedFolder}/`);
  const gzipped = acceptsGzip(c) ? fileAnswer(folder, `${path}.gz`, keep) : undefined;
  gzipped?.headers.set('content-encoding', 'gzip');
  gzipped?.headers.set('content-type', contentTypeOf(path));
  const answer = gzipped ?? fileAnswer(folder, path, keep);
  answer?.headers.set('vary', 'accept-encoding');
  return answer;
}

/**
 * Serves a finished build. The catalogue has one of its own: `catalogue` gives its folder, and may take its time
 * to build it first.
 */
export function builtApp(folder: string, catalogue?: () => Promise<string>): WebApp['app'] {
  let catalogueFolder: string | undefined;
  return async c => {
    const { path } = c.req;
    if (path === catalogueFrame && catalogue) {
      catalogueFolder = await catalogue();
      return builtFile(c, catalogueFolder, '/index.html') ?? c.notFound();
    }
    return (
      builtFile(c, folder, path === '/app' ? '/index.html' : path) ??
      (catalogueFolder ? builtFile(c, catalogueFolder, path) : undefined) ??
      c.notFound()
    );
  };
}
