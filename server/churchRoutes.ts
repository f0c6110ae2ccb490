// Routes for what churches publish: content files, pictures, and an HTML page for browsing the content.
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { type Context, Hono } from 'hono';
import { churchPage } from './content/churchPage';
import { publishedFile } from './content/demoChurches';
import { demoLinks } from './content/demoLinks';
import { cacheForever, fileAnswer } from './web/files';
import { acceptsGzip } from './web/routes';
import type { World } from './world';

/**
 * Built from this module's own folder, so the working directory of the process doesn't matter.
 */
const pictures = join(__dirname, 'pictures');

const compress = promisify(gzip);

/**
 * The key is the Buffer object, not its bytes, so a hit needs the very same object again, and the
 * entry doesn't keep that object alive. The value is the promise, so a request that arrives while
 * compression still runs waits for the same result.
 */
const compressed = new WeakMap<Buffer, ReturnType<typeof compress>>();

/** Compresses a content file once. */
function gzipOnce(content: Buffer): ReturnType<typeof compress> {
  const result = compressed.get(content) ?? compress(content);
  compressed.set(content, result);
  return result;
}

/**
 * world is called inside the handlers, so a world that is replaced later counts from the next
 * request on, without building the routes again.
 */
export function churchRoutes(world: () => World) {
  const routes = new Hono();
  const published = (c: Context, church: string, file: string) =>
    publishedFile(church, file, { now: world().now, origin: new URL(c.req.url).origin });

  routes.get('/content/:church/:file', async c => {
    const { church, file } = c.req.param();
    const content = await published(c, church, file);
    if (!content) return c.json({ code: 'NotFound', message: `${church} has published no "${file}"` }, 404);
    const isGzipped = acceptsGzip(c);
    // Chosen before the headers, because content-length has to count the bytes that are sent,
    // compressed or not. Since one URL has two forms, vary tells caches to keep them apart.
    const body = isGzipped ? await gzipOnce(content) : content;
    return c.body(new Uint8Array(body), 200, {
      'content-type': 'application/vnd.sqlite3',
      'content-length': String(body.length),
      vary: 'accept-encoding',
      ...(isGzipped && { 'content-encoding': 'gzip' }),
    });
  });

  // The slice leaves the path below /pictures/, and a null or undefined answer becomes a 404.
  routes.get(
    '/pictures/*',
    c => fileAnswer(c.req, pictures, c.req.path.slice('/pictures/'.length), cacheForever) ?? c.notFound(),
  );

  routes.get('/demo/churches/:keyword', async c => {
    const content = await published(c, c.req.param('keyword'), '1');
    return content ? c.html(churchPage(content, world().now)) : c.notFound();
  });

  /** Into the church that has every kind of content. */
  routes.get('/demo/links', c => {
    // The order counts: version 1 lands in present and version 2 in next, as demoLinks takes them.
    const [present, next] = ['1', '2'].map(version => published(c, 'lighthouse', version)!);
    return c.json(demoLinks(present!, next!));
  });

  return routes;
}
