// The `/demo` routes: reset the demo world, inject failures, send messages and vote.
import { Hono } from 'hono';
import { church as lighthouse } from './churches/lighthouse/church';
import { hasPublished } from './content/demoChurches';
import { addGift } from './graphql/gifts';
import { membershipOf } from './graphql/state';
import { callModes, signInModes } from './hmt/state';
import { getIdentitiesInUse } from './identity/state';
import { findById } from './mobile/churches';
import { addVotes, sendMessage } from './mobile/messages';
import { type CallRule, createWorld, isScenario, type Switches, scenarioNames, type World } from './world';
import {
  type Check,
  has,
  hasOnly,
  isBoolean,
  isListOf,
  isNumber,
  isOneOf,
  isOptional,
  isRecord,
  isText,
} from './wrongCall';

/**
 * The `satisfies` clause demands a check for each field of `CallRule` except `body`, the optional
 * ones included. A new field there doesn't compile until it has its check here.
 */
const isCallRule = has({
  path: isText,
  method: isOptional(isText),
  times: isOptional(isNumber),
  delay: isOptional(isNumber),
  status: isOptional(isNumber),
  cutAfter: isOptional(isNumber),
  rate: isOptional(isNumber),
  after: isOptional(isNumber),
  hold: isOptional(isBoolean),
} satisfies Record<Exclude<keyof CallRule, 'body'>, Check>);

const malformedBody = { message: 'The body must be a JSON object' };

/** One check for each switch: a misspelt one would otherwise quietly do nothing. */
const accepts: { [Name in keyof Switches]: (value: unknown) => boolean } = {
  calls: isListOf(isCallRule),
  // Each church is checked together with the name wanted for it. An empty object passes, since
  // there is no pair to fail.
  published: value =>
    isRecord(value) && Object.entries(value).every(([church, name]) => hasPublished(church, name)),
  tokenLife: value => typeof value === 'number' && value > 0,
  messages: value => value === null || value === 'cacheInvalid' || value === 'brokenRecord',
  graphql: value => value === null || isOneOf('failCalls', 'refuseWrites', 'failStatements')(value),
  areAnswersRefused: isBoolean,
  app: value => value === null || hasOnly({ version: isText })(value),
  bundle: value => value === null || hasOnly({ version: isText, forced: isOptional(isBoolean) })(value),
  identity: value => value === null || value === 'spendRefreshTokens' || value === 'forgetSessions',
  hmtSignIn: isOneOf(...signInModes),
  hmtCalls: isOneOf(...callModes),
};

const release = ({ held }: World) => {
  // `splice` empties the world's list before the first callback runs. None is called twice, and
  // one that is added meanwhile waits for the next release.
  for (const letGo of held.splice(0)) letGo();
};

/**
 * Takes a function rather than a world because `/scenario` begins another one while these routes
 * stay in place. Each handler has to ask for the world anew; one kept from an earlier request
 * could be the old one.
 */
export function demoRoutes(world: () => World, begin: (world: World) => void) {
  const routes = new Hono();

  routes.post('/scenario', async c => {
    const body: unknown = await c.req.json().catch(() => undefined);
    if (!isRecord(body)) return c.json(malformedBody, 400);
    const { name } = body;
    // Checked before anything is released or replaced, so an unknown name leaves the running world
    // as it was.
    if (!isScenario(name)) {
      return c.json({ message: `No scenario ${JSON.stringify(name)}`, scenarios: scenarioNames }, 404);
    }
    // Must come before `begin`: the held callbacks belong to the old world, and `/release` looks
    // only at the current one. The new world takes over the old one's `now`.
    release(world());
    begin(createWorld(name, world().now));
    return c.json({ name });
  });

  routes.get('/switches', c => c.json(world().switches));

  routes.put('/switches', async c => {
    const wanted: unknown = await c.req.json().catch(() => undefined);
    if (!isRecord(wanted)) return c.json(malformedBody, 400);
    // `Object.hasOwn` keeps out inherited names: `accepts` would otherwise find a function for
    // "constructor" and call it as a check.
    const wrong = Object.keys(wanted).find(
      name => !Object.hasOwn(accepts, name) || !accepts[name as keyof Switches](wanted[name]),
    );
    if (wrong) return c.json({ message: `The switch "${wrong}" is unknown or can't be set to that` }, 400);
    // Runs only after the checks, so a refused body changes no switch. Switches that the body
    // doesn't name keep their values, but a named one is replaced whole: sending `published` with
    // one church drops the entries of the others.
    Object.assign(world().switches, wanted);
    return c.json(world().switches);
  });

  routes.post('/messages', async c => {
    const body: unknown = await c.req.json().catch(() => undefined);
    // A body that isn't an object, a title that isn't text and one of mere spaces all end as an
    // empty title, and so get the same answer.
    const title = isRecord(body) && typeof body.title === 'string' ? body.title.trim() : '';
    if (!title) return c.json({ message: 'A message needs a title' }, 400);
    return c.json({ uuid: sendMessage(world(), title) });
  });

  routes.post('/gifts', c => {
    const { identity } = world();
    // The first identity in use that has a name is the giver, even if several people are signed
    // in. Only that one's church is then looked at for My Giving.
    const giver = getIdentitiesInUse(identity).find(({ name }) => name);
    const church = giver && findById(giver.church);
    if (!giver || !church?.has?.includes('my giving')) {
      return c.json({ message: 'Nobody is signed in to a church with My Giving' }, 409);
    }
    addGift(membershipOf(world(), giver.key, church));
    return c.json({});
  });

  routes.post('/votes', c => {
    addVotes(lighthouse, world());
    return c.json({});
  });

  routes.post('/release', c => {
    release(world());
    return c.json({});
  });

  return routes;
}
