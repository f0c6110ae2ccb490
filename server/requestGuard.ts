// Keeps other web sites away from the demo server, and answers malformed paths before any route decodes them.
import type { MiddlewareHandler } from 'hono';

const loopbackHosts = ['localhost', '127.0.0.1', '[::1]'];

/** The routes that the simulator's panel controls the demo through. A new one is added here. */
const panelRoutes = /^\/(demo|recorder|inspector)(\/|$)/;

/** A site can point its own name at this computer (DNS rebinding), and would then be allowed to read every reply. */
export const refuseForeignHost =
  (allowedHosts: readonly string[] = []): MiddlewareHandler =>
  async (c, next) => {
    const { hostname } = new URL(c.req.url);
    if (loopbackHosts.includes(hostname) || allowedHosts.includes(hostname)) return next();
    return c.json({ code: 'Forbidden', message: `Set HOST to reach this server as "${hostname}"` }, 403);
  };

/** A browser lets any site open a WebSocket, which no route guards. */
export const isOwnPage = (origin: string, host = ''): boolean =>
  origin === `http://${host}` &&
  (Boolean(process.env.HOST) || loopbackHosts.includes(host.replace(/:\d+$/, '')));

/** Guards the panel's routes only: a form in a web view posts to the other services with the origin "null". */
export const refuseForeignWrites: MiddlewareHandler = async (c, next) => {
  const origin = c.req.header('origin');
  const isForeign = origin !== undefined && origin !== new URL(c.req.url).origin;
  const isWrite = c.req.method !== 'GET' && c.req.method !== 'HEAD';
  if (!isForeign || !isWrite || !panelRoutes.test(c.req.path)) return next();
  return c.json({ code: 'Forbidden', message: `A page from "${origin}" may not change the demo` }, 403);
};

export const refuseMalformedPath: MiddlewareHandler = async (c, next) => {
  try {
    decodeURIComponent(new URL(c.req.url).pathname);
  } catch {
    return c.notFound();
  }
  return next();
};
