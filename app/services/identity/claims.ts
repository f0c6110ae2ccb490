// Decodes an access token's claims. The signature is verified by the service, not here.
import { fromUnixSeconds } from '@/lib/dates';
import type { Claims } from './types';

/** All engines have it, but React Native's types don't declare it. */
declare function atob(encoded: string): string;

interface Payload {
  aud?: string;
  iss?: string;
  sub?: string;
  /** Both in Unix seconds. */
  exp?: number;
  iat?: number;
}

export function readClaims(accessToken: string): Claims {
  const { aud, iss, sub, exp, iat } = readPayload(accessToken);
  if (!aud || !iss || !sub || !exp || !iat) throw new Error('JWT did not have an expected set of claims');
  return {
    audience: aud,
    issuer: iss,
    subject: sub,
    expiresAt: fromUnixSeconds(exp),
    issuedAt: fromUnixSeconds(iat),
  };
}

function readPayload(accessToken: string): Payload {
  const encoded = accessToken.split('.')[1] ?? '';
  try {
    return JSON.parse(atob(encoded.replaceAll('-', '+').replaceAll('_', '/'))) ?? {};
  } catch {
    // The error would quote the token.
    return {};
  }
}
