import * as z from 'zod/mini';

export interface StringValidatorOptions {
  required?: boolean;
  requiredMessage?: string;
}

/** For a form's text, which may also be null or missing. Blanks alone are no text. */
export const getStringValidator = ({
  required = false,
  requiredMessage = 'Required',
}: StringValidatorOptions = {}) =>
  z.unknown().check(
    z.refine(value => {
      if (typeof value === 'string') return !required || value.trim() !== '';
      return !required && (value === null || value === undefined);
    }, requiredMessage),
  );
