// Routes of the churches' own web sites, which the app shows in its web view and its PDF viewer.
import { Hono } from 'hono';
import { etag } from 'hono/etag';
import { site as lighthouse } from '@/server/churches/lighthouse/site';
import { Addresses } from '@/server/content/addresses';
import { pageHtml } from './pageHtml';
import { pryingWebPage } from './pryingPage';
import { sandboxPages } from './sandboxPages';

const sites = [lighthouse];

const findSite = (keyword: string) => sites.find(site => site.keyword === keyword);

const findIn = <T>(byName: Record<string, T> = {}, name: string) =>
  Object.hasOwn(byName, name) ? byName[name] : undefined;

export function siteRoutes() {
  const routes = new Hono();

  routes.use(sandboxPages);

  routes.get('/:church/files/:file', etag(), async c => {
    const site = findSite(c.req.param('church'));
    const document = findIn(site?.documents, c.req.param('file'));
    if (!site || !document) return c.notFound();
    // The PDF library is large, and most runs of the server never need it.
    const { documentPdf } = await import('./documentPdf');
    const pdf = await documentPdf(site, document, new Addresses(site.keyword, new URL(c.req.url).origin));
    return c.body(new Uint8Array(pdf), 200, {
      'content-type': 'application/pdf',
      'content-length': String(pdf.length),
      'cache-control': 'no-cache',
    });
  });

  routes.get('/lighthouse/prying', c => c.html(pryingWebPage(new URL(c.req.url).origin)));

  routes.get('/:church/:page', c => {
    const site = findSite(c.req.param('church'));
    const page = findIn(site?.pages, c.req.param('page'));
    return site && page ? c.html(pageHtml(site, page)) : c.notFound();
  });

  return routes;
}
