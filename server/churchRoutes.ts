// What the churches publish: their content files and pictures, and a page for people who want to look them through.
import { join } from 'node:path';
import { Hono } from 'hono';
import { publishedFile } from './content/demoChurches';
import { fileAnswer } from './web/files';
import type { World } from './world';

const pictures = join(__dirname, 'pictures');

export function churchRoutes(world: () => World) {
  const routes = new Hono();

  routes.get('/content/:church/:file', async c => {
    const { church, file } = c.req.param();
    const { origin } = new URL(c.req.url);
    const content = await publishedFile(church, file, { now: world().now, origin });
    if (!content) return c.json({ code: 'NotFound', message: `${church} has published no "${file}"` }, 404);
    return c.body(new Uint8Array(content), 200, {
      'content-type': 'application/vnd.sqlite3',
      'content-length': String(content.length),
    });
  });

  routes.get('/pictures/:church/:picture/:file', c => {
    const { church, picture, file } = c.req.param();
    return fileAnswer(pictures, join(church, picture, file), true) ?? c.notFound();
  });

  return routes;
}
