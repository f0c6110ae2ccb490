// Routes of the GraphQL API for bookmarks and giving, and of the statements that it links to.
import { Hono } from 'hono';
import { spentToken, whoAsks } from '@/server/identity/tokens';
import type { World } from '@/server/world';
import { checkBody, isOptional, isRecord, isText, WrongCall } from '@/server/wrongCall';
import { membershipOf } from './state';
import { statementsOf } from './statements';

/**
 * Accepts a field that is missing, is null or passes the check.
 */
const isAbsentOr = (check: (value: unknown) => boolean) =>
  isOptional(value => value === null || check(value));

const body = {
  query: isText,
  operationName: isAbsentOr(isText),
  variables: isAbsentOr(isRecord),
  extensions: isAbsentOr(isRecord),
};

export function graphqlRoutes(world: () => World) {
  const routes = new Hono();

  routes.post('/graphql', async c => {
    // Asked for on every request and then kept, so one request works on one world from start to
    // end.
    const present = world();
    if (present.switches.graphql === 'failCalls') return c.json({ message: 'Out of service' }, 503);
    const identity = whoAsks(present.identity, c.req.header('authorization'));
    if (!identity) return c.json(spentToken, 401);
    // A body that is no JSON becomes undefined, which leaves it to `checkBody` to judge.
    const request = await c.req.json().catch(() => undefined);
    checkBody(request, body);
    const { run } = await import('./execute');
    return c.json(await run(request, { world: present, identity, origin: new URL(c.req.url).origin }));
  });

  routes.all('/graphql', c => {
    throw new WrongCall(`Nothing answers ${c.req.method} ${c.req.path}`);
  });

  /** The PDF viewer sends no token, so the URL itself is the permission. */
  routes.get('/statements/:file', async c => {
    const present = world();
    const link = present.graphql.statementLinks.get(c.req.param('file').replace(/\.pdf$/, ''));
    const giver = link && present.identity.identities.get(link.owner);
    // A token that was never issued, an owner who is gone and an expired link all get the same
    // 404.
    if (!giver || link.expiresAt < Date.now()) return c.notFound();
    const membership = membershipOf(present, link.owner, link.church);
    const statement = statementsOf(membership, present.now).find(({ period }) => period === link.period);
    if (!statement) return c.notFound();

    const { statementPdf } = await import('./statementPdf');
    const pdf = await statementPdf(statement, link.church, giver);
    // Hono answers HEAD through this GET route, so without the check on the method a mere HEAD
    // would mark the statement as read. This comes after the PDF is made, so a failure there
    // leaves it unread, and `has` keeps the time of the first download.
    if (c.req.method === 'GET' && !membership.downloads.has(link.period)) {
      membership.downloads.set(link.period, new Date().toISOString());
    }
    return c.body(new Uint8Array(pdf), 200, {
      'content-type': 'application/pdf',
      'content-length': String(pdf.length),
      'cache-control': 'no-store',
    });
  });

  return routes;
}
