// For tests: calls a church's API as one of the people who can sign in.
import type { TokenReply } from '@/hmt/core/apiTypes/records';
import { createIdentity, findByNumber, type Identity } from '@/server/identity/state';
import { issueTokens } from '@/server/identity/tokens';
import type { RunningServer } from '@/server/startServer';
import { type Group, named } from './people/state';

export const phoneNumbers = { hannah: '202 555 0101', tobias: '202 555 0102', miriam: '202 555 0111' };
export type Member = keyof typeof phoneNumbers;

export interface Reply {
  status: number;
  // biome-ignore lint/suspicious/noExplicitAny: tests compare it with what they expect
  body: any;
  headers: Headers;
}

export type Client = (call: `${string} ${string}`, body?: unknown) => Promise<Reply>;

async function send(url: string, method: string, body: unknown, token = ''): Promise<Reply> {
  const response = await fetch(url, {
    method,
    headers: { authorization: `Bearer ${token}` },
    body: body === undefined || body instanceof FormData ? body : JSON.stringify(body),
  });
  const text = await response.text();
  return { status: response.status, body: text ? JSON.parse(text) : undefined, headers: response.headers };
}

const api = ({ url }: RunningServer, keyword: string) => `${url}/hmt/${keyword}/api/`;

/** What the church's service says to an identity that wants to sign in. */
export function exchange(server: RunningServer, keyword: string, identity: Identity): Promise<Reply> {
  const { access_token: authToken } = issueTokens(server.world.identity, identity, 600);
  return send(`${api(server, keyword)}auth/token`, 'POST', { grantType: 'jwt', authToken, orgKey: keyword });
}

export function register(server: RunningServer, record: Identity['record']): Identity {
  const identity = createIdentity(record);
  server.world.identity.identities.set(identity.key, identity);
  return identity;
}

/** `const hannah = await signInAs(server, 'lighthouse', 'hannah')`, then `await hannah('GET me')`. */
export async function signInAs(
  server: RunningServer,
  keyword: string,
  member: Member | 'visitor',
): Promise<Client> {
  const identity =
    member === 'visitor'
      ? register(server, { is_anonymous: true })
      : findByNumber(server.world.identity, { country_code: 'USA', number: phoneNumbers[member] })!;
  const { accessToken } = (await exchange(server, keyword, identity)).body as TokenReply;
  return (call, body) => {
    const [method, path] = call.split(' ') as [string, string];
    return send(api(server, keyword) + path, method, body, accessToken);
  };
}

/** A group of Lighthouse, once somebody has signed in there. */
export const groupNamed = (server: RunningServer, name: string): Group =>
  named(server.world.hmt.churches.get('lighthouse')!.groups, name);
