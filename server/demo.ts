// The `/demo` routes: reset the demo world and inject failures.
import { Hono } from 'hono';
import { hasPublished } from './content/demoChurches';
import { type CallRule, createWorld, isScenario, type Switches, scenarioNames, type World } from './world';
import { hasOnly, isBoolean, isOptional, isText } from './wrongCall';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isCallRule = (rule: CallRule | null) => typeof rule === 'object' && typeof rule?.path === 'string';

/** One check for each switch: a misspelt one would otherwise quietly do nothing. */
const accepts: { [Name in keyof Switches]: (value: unknown) => boolean } = {
  calls: value => Array.isArray(value) && value.every(isCallRule),
  published: value =>
    isRecord(value) && Object.entries(value).every(([church, name]) => hasPublished(church, name)),
  tokenLife: value => typeof value === 'number' && value > 0,
  messages: value => value === null || value === 'cacheInvalid' || value === 'brokenRecord',
  app: value => value === null || hasOnly({ version: isText })(value),
  bundle: value => value === null || hasOnly({ version: isText, forced: isOptional(isBoolean) })(value),
  identity: value => value === null || value === 'spendRefreshTokens' || value === 'forgetSessions',
};

const release = ({ held }: World) => {
  for (const letGo of held.splice(0)) letGo();
};

export function demoRoutes(world: () => World, begin: (world: World) => void) {
  const routes = new Hono();

  routes.post('/scenario', async c => {
    const { name } = await c.req.json();
    if (!isScenario(name)) {
      return c.json({ message: `No scenario "${name}"`, scenarios: scenarioNames }, 404);
    }
    release(world());
    begin(createWorld(name, world().now));
    return c.json({ name });
  });

  routes.get('/switches', c => c.json(world().switches));

  routes.put('/switches', async c => {
    const wanted: Record<string, unknown> = await c.req.json();
    const wrong = Object.keys(wanted).find(
      name => !Object.hasOwn(accepts, name) || !accepts[name as keyof Switches](wanted[name]),
    );
    if (wrong) return c.json({ message: `The switch "${wrong}" is unknown or can't be set to that` }, 400);
    Object.assign(world().switches, wanted);
    return c.json(world().switches);
  });

  routes.post('/release', c => {
    release(world());
    return c.json({});
  });

  return routes;
}
