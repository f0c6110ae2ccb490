// Web routes: the simulator at "/", the component catalogue at "/catalogue", the app alone at "/app".
import type { Server } from 'node:http';
import { type Context, Hono } from 'hono';
import type { SimulatorPage } from './simulatorPage';

export interface WebApp {
  page: SimulatorPage;
  /** Answers everything that belongs to the app itself. */
  app(c: Context): Response | Promise<Response>;
  /** Takes over connections that are no plain requests. */
  attach?(server: Server): void;
}

/** The developers' build of the app, for the catalogue's frames and for a phone with such a build. */
export const developmentApp = '/app/development';

export const acceptsGzip = (c: Context) =>
  /\bgzip\b(?!;\s*q=0(\.0*)?\s*(,|$))/.test(c.req.header('accept-encoding') ?? '');

export function webRoutes(web: WebApp) {
  const routes = new Hono();
  routes.get('/', async c => c.html(await web.page.html('page')));
  routes.get('/catalogue', async c => c.html(await web.page.html('catalogue')));
  routes.get('/simulator/:file', async c => {
    const file = await web.page.file(c.req.param('file'));
    if (!file) return c.notFound();
    const headers = { 'content-type': file.type, vary: 'accept-encoding' };
    return file.gzipped && acceptsGzip(c)
      ? c.body(file.gzipped, 200, { ...headers, 'content-encoding': 'gzip' })
      : c.body(file.content, 200, headers);
  });
  routes.all('*', c => web.app(c));
  return routes;
}
