// Maps between the identity service's payloads and the app's types.

import type { Month } from '@/app/core/months';
import { ApiError } from '@/app/services/errors';
import { isValidDate } from '@/lib/dates';
import type { HttpReply } from '@/platform/http/types';
import { isPlainRecord } from '@/platform/savedState/records';
import { type IdentityStatus, IdentityStatuses } from './names';
import type {
  ChallengeResponse,
  MobileNumber,
  Profile,
  ProfileImage,
  SupportedCountry,
  UserContext,
} from './types';

type Text = string | null;

interface ImageRecord {
  last_processed_on?: Text;
  last_process_succeeded?: boolean;
  url?: Text;
}

/**
 * Serves both directions: `mapIdentityToProfile` reads it and `mapProfileToIdentity` builds a
 * partial one, which is why each member is optional.
 */
export interface IdentityRecord {
  uuid?: string;
  first_name?: Text;
  last_name?: Text;
  status?: IdentityStatus;
  is_anonymous?: boolean;
  birthday?: { day?: number | null; month?: Month | null; year?: number | null } | null;
  address?: { [Name in 'line_1' | 'line_2' | 'postcode' | 'country' | 'state' | 'city']?: Text } | null;
  mobile_number?: { country_code?: Text; number?: Text } | null;
  email_address?: Text;
  email_address_verified?: boolean;
  images?: { avatar?: ImageRecord | null; wallpaper?: ImageRecord | null } | null;
  olson_timezone?: Text;
  timezone_id?: Text;
  created_at?: Text;
  updated_at?: Text;
}

/**
 * This is what the service is expected to send. The JSON may differ, so
 * `mapChallengeResponseDefault` checks the members at run time before it relies on them.
 */
export interface ChallengeReply {
  status?: string;
  sign_in_session?: string;
  available_actions?: string[];
  challenge_errors?: { error: string; debug_message?: string }[] | null;
  tokens?: { access_token: string; refresh_token: string } | null;
  identity?: IdentityRecord | null;
}

export interface CountryRecord {
  name: string;
  code_alpha2: string;
  code_alpha3: string;
  calling_code: string;
  placeholder: string;
}

/** Gives the body of a reply, or fails with what it says about the refusal. */
export async function handleNotOkStatus(reply: HttpReply): Promise<unknown> {
  // The body is read before the status is looked at, because a refusal explains itself there. A
  // body that isn't JSON becomes an empty object, so a bare 502 still ends as an `ApiError` with
  // its status instead of a parse error.
  const body = await reply.json().catch(() => ({}));
  // Success is 200 alone; a 201 or 204 is thrown as well.
  if (reply.status !== 200)
    throw new ApiError(reply.status, body as ConstructorParameters<typeof ApiError>[1]);
  return body;
}

const isText = (value: unknown) => typeof value === 'string';
/**
 * Lets a missing or null member through, since the mappers have an answer for both, and leaves the
 * rest to `check`.
 */
const isAbsentOr = (check: (value: unknown) => boolean) => (value: unknown) =>
  value === undefined || value === null || check(value);
const isTextList = (value: unknown) => Array.isArray(value) && value.every(isText);
/**
 * `Object(it)` turns null into an empty object, so a list such as [null] yields false here instead
 * of a TypeError on reading `error`.
 */
const isErrorList = (value: unknown) => Array.isArray(value) && value.every(it => isText(Object(it).error));
/**
 * Both tokens must be text, as one without the other is refused. An array or a plain string has
 * neither member and fails the same way.
 */
const isTokenPair = (value: unknown) =>
  isText(Object(value).access_token) && isText(Object(value).refresh_token);
const isOptionalText = isAbsentOr(isText);
const isOptionalFlag = isAbsentOr(value => typeof value === 'boolean');
const isOptionalRecord = isAbsentOr(isPlainRecord);

/** A reply is taken as a whole or not at all: half an identity would sign the user out. */
function checkTypes(record: object, types: Record<string, (value: unknown) => boolean>): void {
  // The parameter's type is no guarantee: a reply whose JSON is null or a bare string gets this
  // far and is stopped here.
  if (!isPlainRecord(record)) throw new Error("The identity service's response can't be read");
  // Stops at the first member that fails. The error gives the member's name and nothing of its
  // content, so a new member belongs in the caller's list to be covered.
  for (const [name, isRight] of Object.entries(types)) {
    // The value may be secret.
    if (!isRight(record[name]))
      throw new Error(`The identity service's response has an unexpected "${name}"`);
  }
}

/**
 * Checks the outer members first, then maps. The identity is only known to be a record at that
 * point; its own members are checked by `mapIdentityToProfile`, and an error there fails the whole
 * reply too.
 */
export function mapChallengeResponseDefault(reply: ChallengeReply): ChallengeResponse {
  checkTypes(reply, {
    status: isOptionalText,
    sign_in_session: isOptionalText,
    available_actions: isAbsentOr(isTextList),
    challenge_errors: isAbsentOr(isErrorList),
    tokens: isAbsentOr(isTokenPair),
    identity: isOptionalRecord,
  });
  const { tokens } = reply;
  // Null and missing are treated alike: the status becomes empty text, the errors an empty list.
  // Spreading a null or undefined `tokens` or `identity` adds no key, so a reply without them
  // yields a response that has no such member at all.
  return {
    status: reply.status ?? '',
    signInSession: reply.sign_in_session,
    availableActions: reply.available_actions,
    challengeErrors: (reply.challenge_errors ?? []).map(({ error, debug_message }) => ({
      error,
      debugMessage: debug_message,
    })),
    ...(tokens && { tokens: { accessToken: tokens.access_token, refreshToken: tokens.refresh_token } }),
    ...(reply.identity && { profile: mapIdentityToProfile(reply.identity) }),
  };
}

export const mapMobileNumber = ({ countryCode, number }: MobileNumber) => ({
  country_code: countryCode,
  number,
});

/**
 * Without a location the spread of undefined gives an empty object, so `location` is present in
 * the result either way. The organization is handed on as it is, because its names are the same on
 * both sides.
 */
export const mapUserContext = ({
  app,
  mobileApp,
  location,
  organization,
  olsonTimezone,
  anonymousIdentity,
}: UserContext) => ({
  app: { app_id: app.appId, device_id: app.deviceId },
  mobile_app: {
    operating_system: mobileApp.operatingSystem,
    operating_system_version: mobileApp.operatingSystemVersion,
    device_manufacturer: mobileApp.deviceManufacturer,
    device_model: mobileApp.deviceModel,
    device_unique_id: mobileApp.deviceUniqueId,
    app_name: mobileApp.appName,
    app_version: mobileApp.appVersion,
  },
  location: { ...location },
  organization,
  olson_timezone: olsonTimezone,
  anonymous_identity: anonymousIdentity,
});

/**
 * Missing, null and empty text give null at once. The pattern looks at the start only: '3/1/2026'
 * is turned away by it, while '2026-13-01' gets past and is caught by the validity check after it.
 */
const toDate = (text: Text | undefined) => {
  // Engines guess at text that isn't ISO 8601, each in its own way.
  const date = text && /^\d{4}-\d\d-\d\d/.test(text) ? new Date(text) : null;
  return isValidDate(date) ? date : null;
};

/**
 * A null or missing image still gives a full `ProfileImage`, with an empty `url`, no date and
 * `lastProcessSucceeded` false, so readers need no test for the image itself. A `url` that is null
 * remains null.
 */
const toImage = (image: ImageRecord | null | undefined): ProfileImage => {
  const { last_processed_on, last_process_succeeded = false, url = '' } = image ?? {};
  return { lastProcessedOn: toDate(last_processed_on), lastProcessSucceeded: last_process_succeeded, url };
};

/** A member that is missing gets its default; null stays null. */
export function mapIdentityToProfile(identity: IdentityRecord): Profile {
  // Has to come before the destructuring, which would hide a wrong type: a birthday sent as text
  // has no `day`, so it would quietly turn into an empty birth date.
  checkTypes(identity, {
    uuid: isOptionalText,
    first_name: isOptionalText,
    last_name: isOptionalText,
    is_anonymous: isOptionalFlag,
    birthday: isOptionalRecord,
    address: isOptionalRecord,
    mobile_number: isOptionalRecord,
    email_address: isOptionalText,
    email_address_verified: isOptionalFlag,
    images: isOptionalRecord,
  });
  // Two steps are at work: `??` replaces a group that is null or missing, while the defaults
  // inside the braces apply to undefined members only. A birthday of { day: 3 } becomes day 3 with
  // month and year null, and an address whose city is null keeps that null.
  const { day = null, month = null, year = null } = identity.birthday ?? {};
  const {
    line_1 = '',
    line_2 = '',
    postcode = '',
    country = '',
    state = '',
    city = '',
  } = identity.address ?? {};
  const { country_code = '', number = '' } = identity.mobile_number ?? {};
  const {
    uuid = '',
    first_name = '',
    last_name = '',
    status = IdentityStatuses.ACTIVE,
    is_anonymous = false,
    email_address = '',
    email_address_verified = false,
  } = identity;
  // The two time zones are copied without a default, so here a missing one stays undefined.
  return {
    uuid,
    firstName: first_name,
    lastName: last_name,
    status,
    isAnonymous: is_anonymous,
    birthDate: { day, month, year },
    address: { line1: line_1, line2: line_2, postcode, country, state, city },
    mobileNumber: { countryCode: country_code, number },
    emailAddress: email_address,
    emailAddressVerified: email_address_verified,
    images: { avatar: toImage(identity.images?.avatar), wallpaper: toImage(identity.images?.wallpaper) },
    olsonTimezone: identity.olson_timezone,
    timezoneId: identity.timezone_id,
    createdAt: toDate(identity.created_at),
    updatedAt: toDate(identity.updated_at),
  };
}

/** What the user can edit. A birthday without its day or month is left as it was. */
export function mapProfileToIdentity(profile: Profile): IdentityRecord {
  // What isn't taken out here isn't sent: the mobile number, the images, the status and the uuid
  // stay behind.
  const { firstName, lastName, emailAddress, birthDate, address } = profile;
  const { day, month, year } = birthDate;
  const { line1, line2, postcode, country, state, city } = address;
  // Spreading a null adds nothing, so day 3 with month null leaves out `birthday` altogether. The
  // year isn't required and goes along even when it is null. The address is sent with all its
  // members, including the empty ones.
  return {
    first_name: firstName,
    last_name: lastName,
    email_address: emailAddress,
    ...(day && month && { birthday: { day, month, year } }),
    address: { line_1: line1, line_2: line2, postcode, country, state, city },
  };
}

/** By alpha-3 code; of two with the same code the later counts. */
export const mapCountries = (countries: CountryRecord[] | null | undefined) =>
  Object.fromEntries(
    (countries ?? []).map((country): [string, SupportedCountry] => [
      country.code_alpha3,
      {
        name: country.name,
        alpha2: country.code_alpha2,
        alpha3: country.code_alpha3,
        callingCode: country.calling_code,
        placeholder: country.placeholder,
      },
    ]),
  );
