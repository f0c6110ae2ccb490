// Local replacement for the analytics and crash services: keeps the latest reports for the panel and the
// tests.
import { Hono } from 'hono';
import { type Recorded, recorded, type World } from './world';

const kept = 200;

const isRecorded = (name: string): name is Recorded => (recorded as readonly string[]).includes(name);

export function recorderRoutes(world: () => World) {
  const routes = new Hono();
  routes.use('/:list', async (c, next) => {
    if (!isRecorded(c.req.param('list'))) return c.notFound();
    return next();
  });
  routes.get('/:list', c => {
    const newest = Number(c.req.query('newest') ?? kept);
    return c.json(world().recorder[c.req.param('list') as Recorded].slice(0, newest));
  });
  routes.post('/:list', async c => {
    const list = world().recorder[c.req.param('list') as Recorded];
    list.unshift(await c.req.json());
    list.length = Math.min(list.length, kept);
    return c.json({});
  });
  routes.delete('/:list', c => {
    world().recorder[c.req.param('list') as Recorded].length = 0;
    return c.json({});
  });
  return routes;
}
