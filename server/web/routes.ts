// Web routes: the simulator at "/", the component catalogue at "/catalogue", the app alone at "/app".
import type { Server } from 'node:http';
import { type Context, Hono } from 'hono';
import { escapeHtml } from '@/server/content/article';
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

/** Placeholder page for the demo churches' made-up websites. */
const outsidePage = (url: string) => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <meta name="color-scheme" content="light dark">
    <title>A made-up website</title>
  </head>
  <body style="margin: 15vh auto; max-width: 30rem; padding: 0 1.5rem; font: 1.1rem/1.5 system-ui, sans-serif">
    <p>On a phone, this address would open in the browser:</p>
    <p style="font-weight: 600; overflow-wrap: anywhere">${escapeHtml(url)}</p>
    <p>The demo churches and their websites are made up, so there is nothing to see here. Close this tab to return to the app.</p>
  </body>
</html>
`;

export function webRoutes(web: WebApp) {
  const routes = new Hono();
  routes.get('/', async c => c.html(await web.page.html('page')));
  routes.get('/catalogue', async c => c.html(await web.page.html('catalogue')));
  routes.get('/outside', c => c.html(outsidePage(c.req.query('url') ?? '')));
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
