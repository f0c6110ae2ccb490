// Signing in: exchanges the identity service's tokens, and others, for tokens of one church's service.
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type { TokenReply } from '@/hmt/core/apiTypes/records';
import { fullNumber, type NumberRecord } from '@/server/identity/numbers';
import type { Identity } from '@/server/identity/state';
import { whoAsks } from '@/server/identity/tokens';
import type { World } from '@/server/world';
import { WrongCall } from '@/server/wrongCall';
import type { Church } from './church';
import { addPerson, type Person } from './people/state';
import { Refusal } from './refusal';

/** Null for a visitor. */
type PersonId = number | null;

export interface SignIns {
  /** The person that each identity is linked to, by the identity's key. */
  people: Map<string, number>;
  /** When an identity without a person first signed in. */
  firstSeen: Map<string, number>;
  access: Map<string, { personId: PersonId; expiresAt: number }>;
  refresh: Map<string, PersonId>;
}

/** How long it takes until a new identity has its person, in milliseconds. */
const syncTime = 8000;

const demoPassword = 'demo';

const request = z.discriminatedUnion('grantType', [
  z.strictObject({ grantType: z.literal('jwt'), authToken: z.string(), orgKey: z.string() }),
  z.strictObject({ grantType: z.literal('refresh_token'), refreshToken: z.string() }),
  z.strictObject({ grantType: z.literal('client_credentials'), subdomain: z.string() }),
  z.strictObject({
    grantType: z.literal('password'),
    username: z.string(),
    password: z.string(),
    subdomain: z.string(),
  }),
]);

export function signIn(world: World, church: Church, body: unknown): TokenReply {
  const { data: wanted, error } = request.safeParse(body);
  if (error) throw new WrongCall(`Wrong in the body: ${z.prettifyError(error)}`);
  if (world.switches.hmtSignIn === 'churchInactive') {
    throw new Refusal('ORGANIZATION_INACTIVE', `${church.name} has left the service`, 403);
  }
  switch (wanted.grantType) {
    case 'jwt':
      return issueTokens(world, church, exchange(world, church, wanted));
    case 'refresh_token': {
      const personId = church.signIns.refresh.get(wanted.refreshToken);
      if (personId === undefined || (personId !== null && !church.people.get(personId))) {
        throw new Refusal('INVALID_TOKEN', 'The refresh token is no longer good');
      }
      church.signIns.refresh.delete(wanted.refreshToken);
      return issueTokens(world, church, personId);
    }
    case 'client_credentials':
      return issueTokens(world, church, null);
    case 'password': {
      const person = church.people.filter(({ email }) => email === wanted.username.toLowerCase())[0];
      if (!person || wanted.password !== demoPassword) {
        throw new Refusal('INVALID_TOKEN', 'The e-mail address or the password is wrong');
      }
      return issueTokens(world, church, person.id);
    }
  }
}

function exchange(
  { identity: state, switches }: World,
  church: Church,
  { authToken, orgKey }: { authToken: string; orgKey: string },
): PersonId {
  if (orgKey !== church.keyword) {
    throw new Refusal('ORGANIZATION_MISSING', `There is no organization "${orgKey}" here`, 404);
  }
  const identity = whoAsks(state, authToken);
  if (!identity) throw new Refusal('INVALID_TOKEN', 'The identity’s token is no longer good');
  if (identity.record.is_anonymous) return null;
  if (switches.hmtSignIn === 'profileDenied') {
    throw new Refusal('INDIVIDUAL_DENIED', 'This profile may not use the service', 403);
  }
  return switches.hmtSignIn === 'neverSyncs' ? null : (personOf(church, identity)?.id ?? null);
}

function personOf(church: Church, { key, record }: Identity): Person | undefined {
  const { people, firstSeen } = church.signIns;
  const known = church.people.get(people.get(key) ?? null);
  if (known) return known;
  const mobile = record.mobile_number ? fullNumber(record.mobile_number as NumberRecord) : '';
  const person = findByMobile(church, mobile) ?? createdFor();
  if (person) people.set(key, person.id);
  return person;

  function createdFor() {
    if (!firstSeen.has(key)) firstSeen.set(key, Date.now());
    if (Date.now() - firstSeen.get(key)! < syncTime) return undefined;
    const { first_name, last_name, email_address } = record;
    return addPerson(church, {
      firstName: first_name ?? '',
      lastName: last_name ?? '',
      email: email_address ?? null,
      phone: { mobile, home: null, work: null, mobileCarrierId: null },
    });
  }
}

const lastDigits = (number: string) => number.replace(/\D/g, '').slice(-10);

/** Nobody, if several people share the number: a stranger would sign in as one of them. */
function findByMobile({ people }: Church, mobile: string): Person | undefined {
  const owners = people.filter(
    ({ phone }) => mobile !== '' && lastDigits(phone.mobile ?? '') === lastDigits(mobile),
  );
  return owners.length === 1 ? owners[0] : undefined;
}

function issueTokens({ switches }: World, { signIns }: Church, personId: PersonId): TokenReply {
  for (const [token, { expiresAt }] of signIns.access) {
    if (expiresAt <= Date.now()) signIns.access.delete(token);
  }
  const [accessToken, refreshToken] = [randomUUID(), randomUUID()];
  signIns.access.set(accessToken, { personId, expiresAt: Date.now() + switches.tokenLife * 1000 });
  signIns.refresh.set(refreshToken, personId);
  return { accessToken, refreshToken, scope: personId === null ? '' : 'individual' };
}

/** Whose token a request carries; null for a visitor's. */
export function authenticate({ people, signIns }: Church, authorization = ''): Person | null {
  const token = signIns.access.get(authorization.replace(/^Bearer /, ''));
  const person = token && people.get(token.personId);
  if (!token || token.expiresAt <= Date.now() || (token.personId !== null && !person)) {
    throw new Refusal('INVALID_TOKEN', 'The access token is no longer good');
  }
  return person ?? null;
}

export function expireTokens({ signIns }: Church): void {
  signIns.access.clear();
}
