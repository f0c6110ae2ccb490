// Email verification: the emails that the identity service sends, and the page behind their links.
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { World } from '@/server/world';
import type { Email, Identity } from './state';

const path = '/identity/verify-email';

export function sendVerificationEmail({ identity, recorder }: World, { key, record }: Identity): void {
  const token = randomUUID();
  const to = record.email_address ?? '';
  identity.emailLinks.set(token, { key, to });
  const email: Email = {
    to,
    subject: 'Verify your email address',
    link: `${path}/${token}`,
    sentAt: new Date().toISOString(),
  };
  recorder.emails.unshift(email);
}

/** A new address is unverified until the link that is sent to it is opened. */
export function setEmailAddress(world: World, who: Identity, address: string | null): void {
  if (address === who.record.email_address) return;
  Object.assign(who.record, { email_address: address, email_address_verified: false });
  if (address) sendVerificationEmail(world, who);
}

const page = (title: string, text: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<meta name="color-scheme" content="light dark">
<title>${title}</title>
<body style="font-family: system-ui; text-align: center; margin: 20vh 24px"><h1>${title}</h1><p>${text}</p></body>
</html>`;

export function emailRoutes(world: () => World) {
  return new Hono().get(`${path}/:token`, c => {
    const { emailLinks, identities } = world().identity;
    const link = emailLinks.get(c.req.param('token'));
    const record = link && identities.get(link.key)?.record;
    if (!record || record.email_address !== link.to) {
      return c.html(page('This link is no longer valid', 'Ask for a new email in the app.'), 404);
    }
    record.email_address_verified = true;
    return c.html(page('Your email address is verified', 'You can close this page and return to the app.'));
  });
}
