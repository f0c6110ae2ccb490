// Links that open a page of the church's site as the signed-in person. Each works once.
import { randomUUID } from 'node:crypto';
import type { Church } from './church';
import { addTicket } from './events/forms';
import { Refusal } from './refusal';
import { signedIn, type Viewing } from './route';

export interface MagicLink {
  personId: number;
  url: string;
}

export function createMagicLink(viewing: Viewing, redirectUrl: string): string {
  const { church, origin } = viewing;
  const site = `${origin}/hmt/${church.keyword}/`;
  const { id: personId } = signedIn(viewing);
  const isOurs = URL.canParse(redirectUrl, site) && new URL(redirectUrl, site).origin === origin;
  if (!isOurs) throw new Refusal('INVALID', 'Such a link can only open pages of this server');
  const token = randomUUID();
  church.magicLinks.set(token, { personId, url: new URL(redirectUrl, site).href });
  return `${site}magic/${token}`;
}

export function followMagicLink(church: Church, token: string): Response {
  const { magicLinks } = church;
  const link = magicLinks.get(token);
  if (!link) return new Response('This link works only once. Open it again in the app.', { status: 404 });
  magicLinks.delete(token);
  const location = addTicket(church, link.personId, link.url);
  return new Response(null, { status: 302, headers: { location, 'cache-control': 'no-store' } });
}
