// Reduces a failed request to the user-facing errors that the state keeps.

import { nameMirror } from '@/app/core/store/nameMirror';
import { ApiError } from '@/app/services/errors';
import { is4xx, is5xx } from '@/app/services/statusCode';
import { getErrorInfo } from '@/lib/errors/chainedError';
import type { MobileNumberUserErrors } from './authTexts';

/** Why the service rejects a mobile number. */
export const MobileNumberErrorCodes = nameMirror(
  'INVALID_MOBILE_NUMBER',
  'MOBILE_NUMBER_TOO_SHORT',
  'MOBILE_NUMBER_TOO_LONG',
);

export const defaultMobileNumberUserErrors: MobileNumberUserErrors = {
  numberTooLong: false,
  numberTooShort: false,
  invalidNumber: false,
};

/** Without any flag when the service has said nothing about the number. */
export function mapMobileNumberUserErrors(error: unknown): Partial<MobileNumberUserErrors> {
  if (!(error instanceof ApiError)) return {};
  if (!is4xx(error)) return defaultMobileNumberUserErrors;
  const { reasons } = getErrorInfo(error);
  const given: unknown[] = Array.isArray(reasons) ? reasons : [];
  return {
    numberTooLong: given.includes(MobileNumberErrorCodes.MOBILE_NUMBER_TOO_LONG),
    numberTooShort: given.includes(MobileNumberErrorCodes.MOBILE_NUMBER_TOO_SHORT),
    invalidNumber: given.includes(MobileNumberErrorCodes.INVALID_MOBILE_NUMBER),
  };
}

export const mapServerErrorMessage = (error: unknown): { message: string } | null =>
  is5xx(error) ? { message: (error as Error).message } : null;

/** For each member of a state that a failure changes: how it follows from the error. */
type FailureSpec<State> = {
  [Name in keyof State]?: ((error: unknown) => State[Name]) | FailureSpec<State[Name]>;
};

export const createFailureStateMapper =
  <State extends object>(spec: FailureSpec<State>) =>
  (state: State, error: unknown): State => {
    const changed = Object.entries(spec).map(([name, rule]) => {
      const member = state[name as keyof State];
      const next =
        typeof rule === 'function'
          ? rule(error)
          : createFailureStateMapper(rule as FailureSpec<object>)(member as object, error);
      return [name, next];
    });
    return { ...state, ...Object.fromEntries(changed) };
  };
