// Error and validation messages for sign-in and profile, also used by players and bookmarks.

export const ValidationErrorMessages = {
  first_name: { required: 'Please fill in your first name.' },
  last_name: { required: 'Please fill in your last name.' },
  email_address: {
    required: 'Please fill in your email address.',
    invalid: 'Please enter a valid email address.',
  },
  country: { required: 'Please select your country.' },
  mobile_number: {
    required: 'Please fill in your mobile number.',
    invalid: 'Please enter a valid mobile number.',
  },
  code: { min: 'Code must be at least 6 characters.', required: 'Please enter the security code.' },
};

/** By the flag that is set; of several, the first text is shown. */
export const UserErrorMessages = {
  numberTooLong: 'Number is too long',
  numberTooShort: 'Number is too short',
  invalidNumber: 'Number is invalid',
};

/**
 * The keys come from `UserErrorMessages`, so a new text there also demands its flag wherever a
 * full set is built, as in `defaultMobileNumberUserErrors`.
 */
export type MobileNumberUserErrors = Record<keyof typeof UserErrorMessages, boolean>;

export const AuthChallengeErrorMessages = {
  GENERAL: 'Something went wrong. Please try again.',
  INVALID_MOBILE_CODE: "Sorry, that code doesn't match. Try again?",
};

export const MutationErrorMessages = {
  BOOKMARK_ADD: 'Something went wrong adding your bookmark. Please try again later.',
  BOOKMARK_REMOVE: 'Something went wrong removing your bookmark. Please try again later.',
};

export const AudioPlayerErrorMessages = { NETWORK_ERROR: 'Please check the network and try again.' };

export const AudioDownloadsErrorMessages = { NETWORK_ERROR: 'Please check the network and try again.' };

/**
 * An exact match is needed for the specific text. Any other code, even one the app has never heard
 * of, gets the general one, so a caller is never left without a message.
 */
export const getAuthChallengeErrorMessage = (code: string): string =>
  code === 'INVALID_MOBILE_CODE'
    ? AuthChallengeErrorMessages.INVALID_MOBILE_CODE
    : AuthChallengeErrorMessages.GENERAL;

export const getFieldMaxLengthExceededMessage = (characters: number) =>
  `Please enter no more than ${characters} characters`;

/**
 * Null means that no flag is set, which includes the empty object that `mapMobileNumberUserErrors`
 * gives for an error that isn't an `ApiError`.
 */
export function getSignInUserErrorMessage(userErrors: Partial<MobileNumberUserErrors>): string | null {
  // The order of the texts is the order of precedence. With `numberTooShort` and `invalidNumber`
  // both true the result is 'Number is too short', and moving the entries would change that.
  const flags = Object.keys(UserErrorMessages) as (keyof MobileNumberUserErrors)[];
  const first = flags.find(flag => userErrors[flag]);
  return first ? UserErrorMessages[first] : null;
}
