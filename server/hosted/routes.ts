// Stand-ins for the video services, under "/hosted/{host}/". The app's `platform/hostedUrl.ts` sends requests here.
import { Hono } from 'hono';
import { sandboxPages } from '@/server/sites/sandboxPages';
import type { World } from '@/server/world';
import { streamingRoutes } from './streaming';
import { vimeoRoutes } from './vimeo';
import { youTubeRoutes } from './youTube';

export function hostedRoutes(world: () => World) {
  const routes = new Hono();
  routes.use('/hosted/*', sandboxPages, async (c, next) => {
    await next();
    c.header('cache-control', 'no-store');
  });
  routes.route('/', vimeoRoutes());
  routes.route('/', youTubeRoutes());
  routes.route('/', streamingRoutes(world));
  routes.all('/hosted/*', c => c.notFound());
  return routes;
}
