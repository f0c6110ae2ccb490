/*
 * Feeds sample tokens and replies to the claim reader and the identity mappers, and pins down what
 * they refuse, fill in or leave out. Tokens are built from one set of valid claims, and the
 * failing cases each spoil one thing about a token or a reply. Where input is refused, the tests
 * also check that its content stays out of the error message.
 */
import { readClaims } from './claims';
import {
  type ChallengeReply,
  mapChallengeResponseDefault,
  mapCountries,
  mapIdentityToProfile,
} from './mappers';

/**
 * Only the middle part matters to `readClaims`, so the head and the signature can be plain words.
 */
const token = (claims: unknown) =>
  `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;
/**
 * The subject is picked for its encoding: at this place in the JSON its "e?>" becomes "ZT8-", and
 * that hyphen has to be turned back into a plus sign before decoding. Changing the claims before
 * it may shift the bytes and lose this case.
 */
const claims = { aud: 'app', iss: 'identity', sub: 'zoe?>~', iat: 1_772_366_400, exp: 1_772_367_000 };

test('a token tells whose it is and how long it is good', () => {
  const { issuedAt, expiresAt, ...texts } = readClaims(token(claims));
  expect(texts).toEqual({ audience: 'app', issuer: 'identity', subject: 'zoe?>~' });
  expect([issuedAt, expiresAt]).toEqual([new Date(claims.iat * 1000), new Date(claims.exp * 1000)]);
});

// A zero time is refused because the claims are tested for truthiness. The last two fail earlier,
// while decoding, and end up as a payload without claims.
test.each([
  ['lacks a claim', token({ ...claims, sub: undefined })],
  ['has a time of zero', token({ ...claims, exp: 0 })],
  ['is no JSON', `head.${btoa('secret')}.signature`],
  ['is no token', 'secret'],
])('a token that %s is refused, and never quoted', (_, accessToken) => {
  // Anchored at both ends, so that nothing from the token can be added to the message unnoticed.
  expect(() => readClaims(accessToken)).toThrow(/^JWT did not have an expected set of claims$/);
});

test('a short reply has neither errors nor a profile', () => {
  const response = mapChallengeResponseDefault({ status: 'ERROR' });
  expect(response.challengeErrors).toEqual([]);
  // The key itself has to be absent; one that holds undefined would be a different reply.
  expect(response).not.toHaveProperty('profile');
  expect(response).not.toHaveProperty('tokens');
});

// The last two pass the check of the reply, since `identity` is a record there, and are refused by
// the check within `mapIdentityToProfile`.
test.each([
  ['response', null],
  ['response', 'Closed'],
  ['tokens', { tokens: 'secret' }],
  ['tokens', { tokens: ['secret', 'secret'] }],
  ['tokens', { tokens: { access_token: token(claims), refresh_token: { secret: 1 } } }],
  ['challenge_errors', { challenge_errors: [null] }],
  ['available_actions', { available_actions: 'CONFIRM_MOBILE' }],
  ['identity', { identity: 'secret' }],
  ['is_anonymous', { identity: { is_anonymous: 'false' } }],
  ['mobile_number', { identity: { mobile_number: 'secret' } }],
])('a reply with %s of a wrong type is refused, and never quoted', (name, reply) => {
  const read = () => mapChallengeResponseDefault(reply as ChallengeReply);
  expect(read).toThrow(name);
  // Would also pass if nothing were thrown, so it counts only together with the line before.
  expect(read).not.toThrow('secret');
});

test('what an identity lacks is empty, what nobody has filled in stays null', () => {
  const profile = mapIdentityToProfile({
    first_name: null,
    created_at: null,
    updated_at: '2026-03-01T12:00:00Z',
    birthday: { day: 3 },
    images: { avatar: { url: '/a.jpg' } },
  });
  expect(profile).toMatchObject({
    firstName: null,
    lastName: '',
    status: 'active',
    isAnonymous: false,
    birthDate: { day: 3, month: null, year: null },
    address: { line1: '', city: '' },
    images: {
      avatar: { url: '/a.jpg', lastProcessedOn: null },
      wallpaper: { url: '', lastProcessSucceeded: false },
    },
    createdAt: null,
  });
  expect(profile.updatedAt).toEqual(new Date('2026-03-01T12:00:00Z'));
});

test('of two countries with one code the later counts', () => {
  const germany = {
    name: 'Germany',
    code_alpha2: 'DE',
    code_alpha3: 'DEU',
    calling_code: '49',
    placeholder: '',
  };
  expect(Object.keys(mapCountries(undefined))).toEqual([]);
  expect(mapCountries([germany, { ...germany, name: 'Deutschland' }]).DEU?.name).toBe('Deutschland');
});
