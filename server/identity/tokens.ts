// Issues and verifies an identity's tokens: a signed, expiring access token and a refresh token.
import { createHmac, randomBytes } from 'node:crypto';
import type { Identity, IdentityState } from './state';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

export const sign = (text: string, secret: string) =>
  createHmac('sha256', secret).update(text).digest('base64url');

export const spentToken = { message: 'The access token is no longer good' };

export function issueTokens({ secret, refreshTokens }: IdentityState, { key }: Identity, seconds: number) {
  const iat = Math.floor(Date.now() / 1000);
  const claims = { aud: 'church-app', iss: 'identity', sub: key, iat, exp: iat + seconds };
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  const refresh_token = randomBytes(24).toString('base64url');
  refreshTokens.set(refresh_token, key);
  return { access_token: `${text}.${sign(text, secret)}`, refresh_token };
}

/** The identity that a request proves to be, unless its token is forged or from before a restart. */
export function whoAsks(
  { secret, identities }: IdentityState,
  authorization = '',
  { mayBeExpired = false } = {},
): Identity | undefined {
  const [head, claims = '', signature] = authorization.replace(/^Bearer /, '').split('.');
  if (signature !== sign(`${head}.${claims}`, secret)) return undefined;
  const { sub, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString());
  return mayBeExpired || exp * 1000 > Date.now() ? identities.get(sub) : undefined;
}
