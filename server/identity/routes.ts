// Routes of the identity service: user identities, the sign-in steps, profiles and their pictures.
import { Hono } from 'hono';
import type { World } from '@/server/world';
import { checkBody, isText, WrongCall } from '@/server/wrongCall';
import { emailRoutes } from './emails';
import { countries } from './numbers';
import { profileRoutes } from './profileRoutes';
import { getIdentitiesInUse, sessionLife } from './state';
import { RefusedNumber, steps } from './steps';
import { processUploads, storageRoutes, withPictureUrls } from './storage';
import { spentToken, whoAsks } from './tokens';

export function identityRoutes(world: () => World) {
  const routes = new Hono();

  routes.use('/identity/*', (_, next) => {
    const { identity, switches } = world();
    if (switches.identity === 'spendRefreshTokens') identity.refreshTokens.clear();
    if (switches.identity === 'forgetSessions') identity.sessions.clear();
    switches.identity = null;
    processUploads(identity);
    return next();
  });

  routes.route('/identity/profile', profileRoutes(world));
  routes.route('/', emailRoutes(world));
  routes.route('/', storageRoutes(world));

  routes.get('/identity/auth/countries', c => c.json(countries));

  routes.post('/identity/auth/check-in', async c => {
    const body = await c.req.json().catch(() => undefined);
    checkBody(body, { application: isText });
    const identity = whoAsks(world().identity, c.req.header('authorization'));
    if (!identity) return c.json(spentToken, 401);
    identity.church = body.application;
    return c.json({});
  });

  routes.post('/identity/auth/challenge/:step', async c => {
    const name = c.req.param('step');
    const step = Object.hasOwn(steps, name) ? steps[name]! : undefined;
    if (!step) throw new WrongCall(`There is no step "${name}"`);
    const body = await c.req.json().catch(() => undefined);
    checkBody(body, step.body);
    const { identity } = world();
    if (step.needsToken && !whoAsks(identity, c.req.header('authorization'), step.needsToken)) {
      return c.json(spentToken, 401);
    }

    const { sign_in_session } = body;
    const session = identity.sessions.get(sign_in_session);
    const isKnown = session && Date.now() - session.begunAt < sessionLife;
    if ('sign_in_session' in step.body && !isKnown) {
      return c.json({ status: 'UNKNOWN_SESSION', sign_in_session });
    }
    try {
      const { identity: record, ...reply } = step.answer(world(), body, session!);
      return c.json({ sign_in_session, ...reply, identity: record && withPictureUrls(record, c.req.url) });
    } catch (error) {
      if (!(error instanceof RefusedNumber)) throw error;
      return c.json({ message: error.message, reasons: error.reasons }, 400);
    }
  });

  routes.all('/identity/auth/*', c => {
    throw new WrongCall(`Nothing answers ${c.req.method} ${c.req.path}`);
  });

  routes.get('/recorder/identities', c => c.json(getIdentitiesInUse(world().identity)));

  return routes;
}
