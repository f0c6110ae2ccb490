// Local replacement for the analytics and crash services: keeps the latest reports for the panel and the
// tests.
import { Hono } from 'hono';
import { type Recorded, recorded, type World } from './world';
import { type Check, has, isListOf, isOptional, isRecord, isText, WrongCall } from './wrongCall';

const kept = 200;

const isRecorded = (name: string): name is Recorded => (recorded as readonly string[]).includes(name);

/** The lists that the app posts to, with the fields that the panel reads. The server itself fills the others. */
const reportChecks: Partial<Record<Recorded, Check>> = {
  events: has({ event: isText, attributes: isOptional(isRecord), metrics: isOptional(isRecord) }),
  crashes: has({
    OccurredOn: isText,
    Details: has({
      Error: has({ ClassName: isText, Message: isText, FullStack: isText }),
      Tags: isListOf(isText),
      Breadcrumbs: isListOf(has({ message: isText })),
    }),
  }),
};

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
    const name = c.req.param('list') as Recorded;
    const isReport = reportChecks[name];
    if (!isReport) return c.notFound();
    const report: unknown = await c.req.json().catch(() => undefined);
    if (!isReport(report)) throw new WrongCall(`The body is no report for "${name}"`);
    const list = world().recorder[name];
    list.unshift(report);
    list.length = Math.min(list.length, kept);
    return c.json({});
  });
  routes.delete('/:list', c => {
    world().recorder[c.req.param('list') as Recorded].length = 0;
    return c.json({});
  });
  return routes;
}
