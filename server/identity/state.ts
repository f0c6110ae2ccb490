// In-memory state of the identity service; lost on restart.
import type { IdentityRecord } from '@/app/services/identity/mappers';
import { fullNumber, type NumberRecord } from './numbers';

export interface Identity {
  /** Names it in its access tokens. */
  key: string;
  record: IdentityRecord;
  /** The id of the church that it uses. */
  church: string;
  refreshes: number;
  hasAcceptedTerms: boolean;
}

/** An attempt to sign in, from the number to the tokens. */
export interface Session {
  id: string;
  begunAt: number;
  mobile: NumberRecord;
  code: string;
  /** Whether the code was right. */
  isConfirmed?: boolean;
}

export interface IdentityState {
  /** Signs the access tokens. */
  secret: string;
  identities: Map<string, Identity>;
  /** Whose identity each refresh token is good for. */
  refreshTokens: Map<string, string>;
  sessions: Map<string, Session>;
}

/** What the user of a phone reads or hears. */
export interface TextMessage {
  to: string;
  text: string;
  by: 'text' | 'call';
  sentAt: string;
}

/** What may be told of an identity. */
export interface IdentityInUse extends Pick<Identity, 'key' | 'church' | 'refreshes'> {
  /** Null for a stranger. */
  name: string | null;
}

export function createIdentity(record: IdentityRecord = {}): Identity {
  const key = crypto.randomUUID();
  const now = new Date().toISOString();
  return {
    key,
    record: { uuid: key, status: 'active', is_anonymous: false, created_at: now, updated_at: now, ...record },
    church: '',
    refreshes: 0,
    hasAcceptedTerms: true,
  };
}

const createMember = (number: string, first_name: string, last_name: string) =>
  createIdentity({
    first_name,
    last_name,
    email_address: `${first_name.toLowerCase()}@example.org`,
    email_address_verified: true,
    mobile_number: { country_code: 'USA', number },
  });

export function createIdentityState(): IdentityState {
  const members = [
    createMember('202 555 0101', 'Hannah', 'Marsh'),
    { ...createMember('202 555 0102', 'Tobias', 'Lund'), hasAcceptedTerms: false },
  ];
  return {
    secret: crypto.randomUUID(),
    identities: new Map(members.map(identity => [identity.key, identity])),
    refreshTokens: new Map(),
    sessions: new Map(),
  };
}

export const findByNumber = ({ identities }: IdentityState, mobile: NumberRecord) =>
  [...identities.values()].find(
    ({ record: { mobile_number: known } }) =>
      known && fullNumber(known as NumberRecord) === fullNumber(mobile),
  );

export function forgetTokensOf({ refreshTokens }: IdentityState, key: string): void {
  for (const [token, owner] of refreshTokens) {
    if (owner === key) refreshTokens.delete(token);
  }
}

/** Those that a phone holds at present, the newest first. */
export const getIdentitiesInUse = ({ identities, refreshTokens }: IdentityState): IdentityInUse[] =>
  [...new Set([...refreshTokens.values()].reverse())].map(key => {
    const { record, church, refreshes } = identities.get(key)!;
    const name = record.is_anonymous ? null : `${record.first_name} ${record.last_name}`;
    return { key, name, church, refreshes };
  });
