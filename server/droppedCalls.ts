// Simulates being offline: while the simulator's cookie is set, the app's requests are dropped and the
// simulator's own still succeed.
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';

/** The app itself is on the phone: its own files load without a network. */
const services =
  /^\/(content|pictures|media|hosted|sites|recorder|mobile|identity|storage|graphql|inspector|hmt|statements)(\/|$)/;

export const droppedCalls: MiddlewareHandler<{ Bindings: HttpBindings }> = async (c, next) => {
  const isOffline = /(^|; )phone=offline(;|$)/.test(c.req.header('cookie') ?? '');
  const referer = c.req.header('referer') ?? '';
  const isFromPage = URL.canParse(referer) && new URL(referer).pathname === '/';
  if (!isOffline || isFromPage || !services.test(c.req.path)) return next();
  c.env.incoming.socket.destroy();
  return RESPONSE_ALREADY_SENT;
};
