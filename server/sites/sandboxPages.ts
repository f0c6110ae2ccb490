// Middleware for pages that share the app's origin: the sandbox keeps them from its storage, even in a tab of their own.
import type { MiddlewareHandler } from 'hono';

export const sandboxPages: MiddlewareHandler = async (c, next) => {
  await next();
  if (c.res.headers.get('content-type')?.startsWith('text/html')) {
    c.header('content-security-policy', 'sandbox allow-scripts allow-forms');
  }
};
