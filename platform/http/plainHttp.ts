// Phones load plain http, since churches link to it. Whoever is on the way can read it, so tokens, codes and whatever
// else a request carries stay on https.
import { Shell } from '@/platform/shell';
import type { HttpRequest } from './types';

const thisComputer = /^http:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?(\/|$)/i;

const isApi = (url: string) => `${url}/`.toLowerCase().startsWith(`${Shell.mobileApiBaseUrl}/`.toLowerCase());

/** The demo needs the addresses of this computer. A release build's own API has https, unless it is the demo's. */
export const isUnprotected = (url: string): boolean =>
  /^http:/i.test(url) && !thisComputer.test(url) && !isApi(url);

interface Reply {
  status: number;
  headers: { get(name: string): string | null };
}

type Sent = Pick<HttpRequest, 'method' | 'headers' | 'isPublic'> & { body?: unknown; redirect?: 'manual' };

const holdsNoSecret = ({ method, headers, isPublic }: Sent) =>
  isPublic || ((method === 'GET' || method === 'HEAD') && !headers.authorization);

const maxRedirects = 20;

/**
 * Sends a request by the phone's `fetch`, which would follow redirects from https to plain http. As there, a token only
 * goes on to the same server, and a form that was taken leads to a page.
 */
export async function sendPrivately<Request extends Sent, Response extends Reply>(
  fetch: (url: string, request: Request) => Promise<Response>,
  url: string,
  request: Request,
): Promise<Response> {
  if (holdsNoSecret(request)) return fetch(url, request);
  let address = url;
  let sent: Request = { ...request, redirect: 'manual' };
  for (let count = 0; count <= maxRedirects; count++) {
    // The address may hold a signature, which must not reach a crash report.
    if (isUnprotected(address))
      throw new Error('The request was not sent, since it would go over plain http');
    const reply = await fetch(address, sent);
    const location = [301, 302, 303, 307, 308].includes(reply.status) && reply.headers.get('location');
    if (!location) return reply;
    const next = new URL(location, address);
    if (next.origin !== new URL(address).origin) {
      const { authorization: _, ...headers } = sent.headers;
      sent = { ...sent, headers };
    }
    if (reply.status === 303 || (reply.status < 303 && sent.method === 'POST')) {
      sent = { ...sent, method: 'GET', body: undefined };
    }
    address = next.href;
  }
  throw new Error('The request was redirected too often');
}
